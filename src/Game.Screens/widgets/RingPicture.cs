using System.Numerics;

namespace Game.Screens;

/// <summary>Draws the image on its object as a ring, clockwise from the top as far as its fillAmount goes.</summary>
public sealed class RingPicture : Component, IMeshEffect
{
    private const int Sides = 120;
    private const float SoftEdge = 1.5f;

    public float thickness = 8;

    public void ModifyMesh(UIMesh mesh)
    {
        if (mesh.Vertices is not [var low, _, var high, ..]) return;
        var origin = low.Position;
        var size = high.Position - low.Position;
        var center = new Vector2(origin.X + size.X / 2, origin.Y + size.Y / 2);
        var radius = MathF.Min(size.X, size.Y) / 2;
        (float Distance, float Alpha)[] edges = [(radius, 0), (radius - SoftEdge, 1), (radius - thickness + SoftEdge, 1), (radius - thickness, 0)];
        var amount = Math.Clamp(Get<Image>()!.DrawnFill, 0, 1);
        var steps = (int)MathF.Ceiling(Sides * amount);
        var endAngle = MathF.Tau * amount;
        mesh.Vertices.Clear();
        for (var i = 0; i < steps; i++)
        {
            var a = Direction(endAngle * i / steps);
            var b = Direction(endAngle * (i + 1) / steps);
            for (var edge = 1; edge < edges.Length; edge++)
            {
                var outer = edges[edge - 1];
                var inner = edges[edge];
                var outerA = Vertex(a, outer);
                var outerB = Vertex(b, outer);
                var innerA = Vertex(a, inner);
                var innerB = Vertex(b, inner);
                mesh.Vertices.AddRange([innerA, outerA, outerB, outerB, innerB, innerA]);
            }
        }

        UIVertex Vertex(Vector2 direction, (float Distance, float Alpha) edge)
            => new(center + direction * edge.Distance, (low.UV + high.UV) / 2, low.Color.WithAlpha(low.Color.A * edge.Alpha));
    }

    private static Vector2 Direction(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector2(sin, cos);
    }
}
