using System.Numerics;

namespace Engine;

/// <summary>The triangles of a graphic, three vertices each. Texture coordinates run from 0 to 1, top to bottom.</summary>
public sealed class UIMesh
{
    public readonly List<UIVertex> Vertices = [];
    /// <summary>Raised by one on every change, so that the window knows when to read it again.</summary>
    public int Version;

    /// <summary>
    /// Adds a rectangle between two corners as two triangles. <paramref name="uv"/> is left, top, right and bottom in the picture.
    /// </summary>
    public void AddQuad(Vector2 min, Vector2 max, Vector4 uv, Color color)
    {
        var lowerLeft = new UIVertex(min, new Vector2(uv.X, uv.W), color);
        var upperRight = new UIVertex(max, new Vector2(uv.Z, uv.Y), color);
        Vertices.Add(lowerLeft);
        Vertices.Add(new UIVertex(new Vector2(min.X, max.Y), new Vector2(uv.X, uv.Y), color));
        Vertices.Add(upperRight);
        Vertices.Add(upperRight);
        Vertices.Add(new UIVertex(new Vector2(max.X, min.Y), new Vector2(uv.Z, uv.W), color));
        Vertices.Add(lowerLeft);
    }
}
