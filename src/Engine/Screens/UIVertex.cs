using System.Numerics;

namespace Engine;

/// <summary>A corner of a triangle, in layout pixels, with its texture coordinates.</summary>
public struct UIVertex(Vector2 position, Vector2 uv, Color color)
{
    public Vector3 Position = new(position, 0);
    public Vector2 UV = uv;
    public Color Color = color;
}
