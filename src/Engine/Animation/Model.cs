namespace Engine;

/// <summary>A model file: its meshes, the skeleton that moves them, and the clips that came with it.</summary>
public sealed class Model
{
    public required string Path { get; init; }
    /// <summary>A List instead of an interface, because it is read thousands of times per frame.</summary>
    public required List<Mesh> Meshes { get; init; }
    public Skeleton? Skeleton { get; init; }
    public required IReadOnlyDictionary<string, Clip> Clips { get; init; }
    /// <summary>
    /// The model whose clips this one uses: skins ("volt-2") have none of their own and use those of the hero ("volt"), which is loaded
    /// with them.
    /// </summary>
    public Model? ClipSource { get; init; }
}
