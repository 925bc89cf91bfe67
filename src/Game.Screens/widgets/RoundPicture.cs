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
        var (from, size) = (low.Position, high.Position - low.Position);
        var middle = from + size / 2;
        var radius = MathF.Min(size.X, size.Y) / 2;
        mesh.Vertices.Clear();
        for (var i = 0; i < Sides; i++)
        {
            var (a, b) = (Direction(i), Direction(i + 1));
            var (nearA, nearB) = (Corner(a, radius - SoftEdge, 1), Corner(b, radius - SoftEdge, 1));
            var (farA, farB) = (Corner(a, radius, 0), Corner(b, radius, 0));
            mesh.Vertices.AddRange([Corner(a, 0, 1), nearA, nearB, nearA, farA, farB, farB, nearB, nearA]);
        }

        UIVertex Corner(Vector2 way, float distance, float alpha)
        {
            var place = new Vector2(middle.X, middle.Y) + way * distance;
            var share = (place - new Vector2(from.X, from.Y)) / new Vector2(size.X, size.Y);
            return new UIVertex(place, low.UV + (high.UV - low.UV) * share, low.Color.WithAlpha(low.Color.A * alpha));
        }
    }

    private static Vector2 Direction(int side)
    {
        var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
        return new Vector2(sin, cos);
    }
}
