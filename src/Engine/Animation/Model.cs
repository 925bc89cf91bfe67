namespace Engine;

/// <summary>A model file: its meshes, the skeleton that moves them, and the clips that came with it.</summary>
public sealed class Model
{
    public required string Path { get; init; }
    public required IReadOnlyList<Mesh> Meshes { get; init; }
    public Skeleton? Skeleton { get; init; }
    public required IReadOnlyDictionary<string, Clip> Clips { get; init; }
}
