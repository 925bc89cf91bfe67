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
        var (from, to) = (low.Position, high.Position);
        var (outer, inner) = (Outline(corner), Outline(corner + SoftEdge * 2));
        mesh.Vertices.Clear();
        for (var i = 1; i < inner.Length - 1; i++) mesh.Vertices.AddRange([Point(inner[0], 1), Point(inner[i], 1), Point(inner[i + 1], 1)]);
        // Only the slanted edges need a soft border; the straight ones lie on pixels.
        foreach (var i in (int[])[0, 3])
        {
            mesh.Vertices.AddRange([Point(inner[i], 1), Point(outer[i], 0), Point(outer[i + 1], 0)]);
            mesh.Vertices.AddRange([Point(outer[i + 1], 0), Point(inner[i + 1], 1), Point(inner[i], 1)]);
        }

        // Clockwise from the left end of the upper slant.
        Vector2[] Outline(float cut) =>
        [
            new(from.X, to.Y - cut), new(from.X + cut, to.Y), new(to.X, to.Y), new(to.X, from.Y + cut), new(to.X - cut, from.Y), new(from.X, from.Y),
        ];

        UIVertex Point(Vector2 place, float alpha)
        {
            var share = (place - new Vector2(from.X, from.Y)) / new Vector2(to.X - from.X, to.Y - from.Y);
            return new UIVertex(place, low.UV + (high.UV - low.UV) * share, low.Color.WithAlpha(low.Color.A * alpha));
        }
    }
}
