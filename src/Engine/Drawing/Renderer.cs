using System.Numerics;

namespace Engine;

/// <summary>
/// Anything drawn in the world: meshes, figures, sprites, lines, trails, particles. Its order is the one scale that canvases
/// use too, so that models and effects stand between layers of a screen.
/// </summary>
public abstract class Renderer : Component
{
    /// <summary>Decides first who stands before whom; depth counts only among equals.</summary>
    public int order;
    /// <summary>Shared with all who use it. Null is the plain look of its kind.</summary>
    public Material? material;

    internal int ListSlot;
    internal Passage Passage;
    /// <summary>Kept at hand, as every picture asks every renderer.</summary>
    internal Transform Place = null!;
    private Material? own;

    /// <summary>This renderer's own copy of its material, made at the first use.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (own != null && own == material) return own;
            material = own = material?.Copy() ?? new Material { Shader = DefaultShader };
            return own;
        }
    }

    protected virtual string DefaultShader => "Plain";

    /// <summary>A ball in the world that holds all of it; a negative radius means that it is always drawn.</summary>
    public virtual (Vector3 Middle, float Radius) Bounds => (Transform.Position, -1);

    /// <summary>The ball around a box in the object's own space.</summary>
    private protected (Vector3 Middle, float Radius) BallAround(Vector3 min, Vector3 max)
    {
        var scale = Vector3.Abs(Transform.WorldScale);
        var radius = (max - min).Length() / 2 * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return (Transform.TransformPoint((min + max) / 2), radius);
    }

    /// <summary>Whether the picture shows it on its way between two steps.</summary>
    public bool IsMoving => Passage.IsMoving && DrawWorld.Share < 1;

    /// <summary>From the object to the world as the picture shows it, which lies between two steps.</summary>
    public Matrix4x4 Drawn => Passage.Place(Place);

    protected internal override void Join()
    {
        Place = Transform;
        Passage.Forget();
        DrawWorld.Add(this);
    }

    protected internal override void Leave() => DrawWorld.Remove(this);
}
