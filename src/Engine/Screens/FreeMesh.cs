using System.Numerics;

namespace Engine;

/// <summary>Triangles of any shape that code hands over, such as a chart. Their corners are layout pixels from the pivot.</summary>
public sealed class FreeMesh : Graphic
{
    public Sprite? sprite;

    private readonly List<UIVertex> vertices = [];

    public override Picture? Picture => sprite?.Picture;

    public void Clear()
    {
        vertices.Clear();
        MarkChanged();
    }

    /// <summary>Adds a triangle in one colour, which the own colour tints.</summary>
    public void AddTriangle(Vector2 a, Vector2 b, Vector2 c, Color tint)
        => AddTriangle(new(a, default, tint), new(b, default, tint), new(c, default, tint));

    public void AddTriangle(UIVertex a, UIVertex b, UIVertex c)
    {
        vertices.Add(a);
        vertices.Add(b);
        vertices.Add(c);
        MarkChanged();
    }

    protected override void Build(UIMesh mesh, Color color)
    {
        foreach (var vertex in vertices) mesh.Vertices.Add(vertex with { Color = vertex.Color * color });
    }
}
