using System.Numerics;

namespace Engine;

/// <summary>Draws rigid meshes: pieces of scenery, or a mesh made by code.</summary>
public sealed class MeshRenderer : Renderer
{
    /// <summary>The model whose meshes are drawn.</summary>
    public Model? model;
    /// <summary>Which of the model's meshes; -1 draws all.</summary>
    public int part = -1;
    /// <summary>Which of the scene's light maps lies over it; -1 for none.</summary>
    public int lightMap = -1;
    /// <summary>Scale (x, y) and offset (z, w) of the light map on this renderer.</summary>
    public Vector4 lightMapScaleOffset = new(1, 1, 0, 0);

    /// <summary>A mesh made by code; it takes the model's place.</summary>
    public Mesh? Mesh { get; set; }

    protected override string DefaultShader => "Stage";

    public int MeshCount => Mesh != null ? 1 : model == null || part >= model.Meshes.Count ? 0 : part >= 0 ? 1 : model.Meshes.Count;

    public Mesh MeshAt(int index) => Mesh ?? model!.Meshes[part >= 0 ? part : index];

    /// <summary>Whether both show the same material and light.</summary>
    public bool LooksLike(MeshRenderer other)
        => material == other.material && lightMap == other.lightMap && lightMapScaleOffset == other.lightMapScaleOffset;

    private Sphere bounds;
    /// <summary>What <see cref="bounds"/> was computed for.</summary>
    private (object? Meshes, int Part, int Version) boundsSource;

    public override Sphere Bounds => boundsSource == ((object?)Mesh ?? model, part, Transform.Version) ? bounds : ComputeBounds();

    private Sphere ComputeBounds()
    {
        boundsSource = ((object?)Mesh ?? model, part, Transform.Version);
        if (MeshCount == 0) return bounds = new Sphere(Transform.Position, 0);
        var (min, max) = (MeshAt(0).Min, MeshAt(0).Max);
        for (var i = 1; i < MeshCount; i++) (min, max) = (Vector3.Min(min, MeshAt(i).Min), Vector3.Max(max, MeshAt(i).Max));
        return bounds = SphereAround(min, max);
    }
}
