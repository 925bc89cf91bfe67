using System.Numerics;

namespace Game.Screens;

/// <summary>Cuts off the upper left and the lower right corner of the image on its object, the shape that all plates have.</summary>
public sealed class CutCorners : Component, IMeshEffect
{
    private const float SoftEdge = 1;

    public float corner = 20;

    public void ModifyMesh(UIMesh mesh)
    {
        if (mesh.Vertices is not [var low, _, var high, ..]) return;
        var min = low.Position;
        var max = high.Position;
        var outer = GetOutline(corner);
        var inner = GetOutline(corner + SoftEdge * 2);
        mesh.Vertices.Clear();
        for (var i = 1; i < inner.Length - 1; i++) mesh.Vertices.AddRange([Vertex(inner[0], 1), Vertex(inner[i], 1), Vertex(inner[i + 1], 1)]);
        // Only the slanted edges need a soft border; the straight ones lie on pixels.
        foreach (var i in (int[])[0, 3])
        {
            mesh.Vertices.AddRange([Vertex(inner[i], 1), Vertex(outer[i], 0), Vertex(outer[i + 1], 0)]);
            mesh.Vertices.AddRange([Vertex(outer[i + 1], 0), Vertex(inner[i + 1], 1), Vertex(inner[i], 1)]);
        }

        // Clockwise from the left end of the upper slant.
        Vector2[] GetOutline(float cut) =>
        [
            new(min.X, max.Y - cut), new(min.X + cut, max.Y), new(max.X, max.Y), new(max.X, min.Y + cut), new(max.X - cut, min.Y), new(min.X, min.Y),
        ];

        UIVertex Vertex(Vector2 position, float alpha)
        {
            var relativePosition = (position - new Vector2(min.X, min.Y)) / new Vector2(max.X - min.X, max.Y - min.Y);
            return new UIVertex(position, low.UV + (high.UV - low.UV) * relativePosition, low.Color.WithAlpha(low.Color.A * alpha));
        }
    }
}
