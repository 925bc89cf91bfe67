using System.Numerics;

namespace Engine;

/// <summary>Draws a sprite in the world, in the plane of the object's own x and y.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? sprite;
    public Color color = Color.White;
    /// <summary>Layout pixels of the sprite per unit of the world.</summary>
    public float pixelsPerUnit = 100;

    /// <summary>Width and height in the object's own space.</summary>
    public Vector2 Size => sprite == null ? Vector2.Zero : sprite.Size / pixelsPerUnit;

    public override Sphere Bounds
    {
        get
        {
            var scale = Transform.WorldScale;
            return new Sphere(Transform.Position, Size.Length() / 2 * MathF.Max(MathF.Abs(scale.X), MathF.Abs(scale.Y)));
        }
    }
}
