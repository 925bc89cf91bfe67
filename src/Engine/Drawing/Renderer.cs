using System.Numerics;

namespace Engine;

/// <summary>
/// The base of everything drawn in the world: meshes, figures, sprites, lines, trails, particles. Renderers and canvases share one scale of
/// orders, so that models and effects can lie between the layers of a screen.
/// </summary>
public abstract class Renderer : Component
{
    /// <summary>Renderers with a higher order are drawn on top. Depth only decides between equal ones.</summary>
    public int order;
    /// <summary>Shared by all renderers that use it. Null is the default look of this kind of renderer.</summary>
    public Material? material;

    internal int ListIndex;
    private Material? ownMaterial;

    /// <summary>This renderer's own copy of its material, made at the first use.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (ownMaterial != null && ownMaterial == material) return ownMaterial;
            ownMaterial = material?.Copy() ?? new Material { Shader = DefaultShader };
            material = ownMaterial;
            return ownMaterial;
        }
    }

    protected virtual string DefaultShader => "Plain";

    /// <summary>The bounding sphere in the world; a negative radius means that the renderer is always drawn.</summary>
    public virtual Sphere Bounds => new(Transform.Position, -1);

    /// <summary>The bounding sphere, in the world, of a box in the object's own space.</summary>
    private protected Sphere SphereAround(Vector3 min, Vector3 max)
    {
        var scale = Vector3.Abs(Transform.WorldScale);
        var radius = (max - min).Length() / 2 * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return new Sphere(Transform.TransformPoint((min + max) / 2), radius);
    }

    /// <summary>Whether the drawn frame interpolates the renderer between two steps.</summary>
    public bool IsMoving => Transform.IsMoving;

    /// <summary>The matrix from the object to the world in the drawn frame, interpolated between two steps.</summary>
    public Matrix4x4 DrawnToWorld => Transform.DrawnToWorld;

    protected internal override void JoinEngine() => DrawWorld.Add(this);

    protected internal override void LeaveEngine() => DrawWorld.Remove(this);
}
