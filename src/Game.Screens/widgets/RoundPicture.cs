using System.Numerics;

namespace Game.Screens;

/// <summary>Cuts the image on its object to the largest disc that it holds.</summary>
public sealed class RoundPicture : Component, IMeshEffect
{
    private const int Sides = 48;
    private const float SoftEdge = 1.5f;

    public void ModifyMesh(UIMesh mesh)
    {
        if (mesh.Vertices is not [var low, _, var high, ..]) return;
        var origin = low.Position;
        var size = high.Position - low.Position;
        var center = origin + size / 2;
        var radius = MathF.Min(size.X, size.Y) / 2;
        mesh.Vertices.Clear();
        for (var i = 0; i < Sides; i++)
        {
            var a = Direction(i);
            var b = Direction(i + 1);
            var nearA = Vertex(a, radius - SoftEdge, 1);
            var nearB = Vertex(b, radius - SoftEdge, 1);
            var farA = Vertex(a, radius, 0);
            var farB = Vertex(b, radius, 0);
            mesh.Vertices.AddRange([Vertex(a, 0, 1), nearA, nearB, nearA, farA, farB, farB, nearB, nearA]);
        }

        UIVertex Vertex(Vector2 direction, float distance, float alpha)
        {
            var position = new Vector2(center.X, center.Y) + direction * distance;
            var relativePosition = (position - new Vector2(origin.X, origin.Y)) / new Vector2(size.X, size.Y);
            return new UIVertex(position, low.UV + (high.UV - low.UV) * relativePosition, low.Color.WithAlpha(low.Color.A * alpha));
        }
    }

    private static Vector2 Direction(int side)
    {
        var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
        return new Vector2(sin, cos);
    }
}
