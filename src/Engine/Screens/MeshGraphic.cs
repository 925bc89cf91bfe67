using System.Numerics;

namespace Engine;

/// <summary>Triangles that are supplied by code, for example for a chart. Their corners are in layout pixels from the pivot.</summary>
public sealed class MeshGraphic : Graphic
{
    public Sprite? sprite;

    private readonly List<UIVertex> vertices = [];

    public override Picture? Picture => sprite?.Picture;

    public void Clear()
    {
        vertices.Clear();
        MarkChanged();
    }

    /// <summary>Adds a triangle in one color, which is multiplied by the component's own color.</summary>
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
