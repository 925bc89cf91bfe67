namespace Engine;

/// <summary>A model file: its meshes, the skeleton that moves them, and the clips that came with it.</summary>
public sealed class Model
{
    public required string Path { get; init; }
    /// <summary>A plain list: it is asked for thousands of times in each frame.</summary>
    public required List<Mesh> Meshes { get; init; }
    public Skeleton? Skeleton { get; init; }
    public required IReadOnlyDictionary<string, Clip> Clips { get; init; }
    /// <summary>Skins ("volt-2") hold no clips of their own and move as the hero does ("volt"), who is read with them.</summary>
    public Model? Lender { get; init; }
}
