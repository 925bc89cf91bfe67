using System.Numerics;

namespace Engine;

public struct UIVertex(Vector2 position, Vector2 uv, Color color)
{
    public Vector3 Position = new(position, 0);
    public Vector2 UV = uv;
    public Color Color = color;
}
