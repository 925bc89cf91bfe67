using System.Numerics;

namespace Engine;

/// <summary>A dark edge around the letters of the text on the same object, which keeps them legible over any picture.</summary>
public sealed class Outline : Component, IMeshEffect
{
    public Color color = new(7 / 255f, 11 / 255f, 34 / 255f);
    /// <summary>The width on all sides, in layout pixels; 0 leaves only the drop.</summary>
    public float size = 1.5f;
    /// <summary>How much further the outline reaches at the bottom.</summary>
    public float drop = 0.5f;

    private static readonly Vector2[] Directions =
        [new(-0.7f, -0.7f), new(0.7f, -0.7f), new(-0.7f, 0.7f), new(0.7f, 0.7f), new(-1, 0), new(1, 0), new(0, 1), new(0, -1)];

    private readonly List<UIVertex> outlineVertices = [];

    protected internal override void JoinEngine() => Get<Graphic>()?.MarkChanged();
    protected internal override void LeaveEngine() => Get<Graphic>()?.MarkChanged();

    public void ModifyMesh(UIMesh mesh)
    {
        outlineVertices.Clear();
        if (size > 0)
        {
            foreach (var direction in Directions) AddCopy(mesh, direction * size);
        }
        if (drop > 0) AddCopy(mesh, new Vector2(0, -size - drop));
        mesh.Vertices.InsertRange(0, outlineVertices);
    }

    private void AddCopy(UIMesh mesh, Vector2 offset)
    {
        foreach (var vertex in mesh.Vertices)
        {
            if (vertex.Color.A == 0) continue;
            outlineVertices.Add(vertex with
            {
                Position = vertex.Position + new Vector3(offset, 0),
                Color = color.WithAlpha(color.A * vertex.Color.A),
            });
        }
    }
}
