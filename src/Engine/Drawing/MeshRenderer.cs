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

    /// <summary>A mesh made by code, which replaces the model.</summary>
    public Mesh? Mesh { get; set; }

    protected override string DefaultShader => "Stage";

    public int MeshCount
    {
        get
        {
            if (Mesh != null) return 1;
            if (model == null || part >= model.Meshes.Count) return 0;
            return part >= 0 ? 1 : model.Meshes.Count;
        }
    }

    public Mesh MeshAt(int index) => Mesh ?? model!.Meshes[part >= 0 ? part : index];

    /// <summary>Whether both show the same material and light.</summary>
    public bool LooksLike(MeshRenderer other)
        => material == other.material && lightMap == other.lightMap && lightMapScaleOffset == other.lightMapScaleOffset;

    private Sphere bounds;
    /// <summary>What <see cref="bounds"/> was computed for.</summary>
    private (object? Meshes, int Part, int Version) boundsSource;

    public override Sphere Bounds
    {
        get
        {
            var source = ((object?)Mesh ?? model, part, Transform.Version);
            if (boundsSource == source) return bounds;
            boundsSource = source;
            bounds = ComputeBounds();
            return bounds;
        }
    }

    private Sphere ComputeBounds()
    {
        if (MeshCount == 0) return new Sphere(Transform.Position, 0);
        var (min, max) = (MeshAt(0).Min, MeshAt(0).Max);
        for (var i = 1; i < MeshCount; i++)
        {
            min = Vector3.Min(min, MeshAt(i).Min);
            max = Vector3.Max(max, MeshAt(i).Max);
        }
        return SphereAround(min, max);
    }
}
