using System.Numerics;

namespace Engine;

/// <summary>Cuts the triangles of a mesh along straight lines.</summary>
internal static class MeshCutter
{
    private static readonly List<UIVertex> Before = [];
    private static readonly List<UIVertex> Kept = [];

    /// <summary>Keeps the part from the low edge up to a share of the way to the high edge.</summary>
    public static void KeepBelow(UIMesh mesh, Vector2 axis, float low, float high, float amount)
    {
        Cut(mesh, axis * (low + (high - low) * amount), -axis);
    }

    /// <summary>Keeps a sector about a point that begins at the top and runs clockwise.</summary>
    public static void KeepSector(UIMesh mesh, Vector2 middle, float amount)
    {
        var turn = amount * MathF.Tau;
        // The inward normals of the sector's edges: of the line straight up, and of the line at its end.
        var side = Vector2.UnitX;
        var end = new Vector2(-MathF.Cos(turn), MathF.Sin(turn));
        if (amount <= 0.5f)
        {
            Cut(mesh, middle, side);
            Cut(mesh, middle, end);
            return;
        }
        // More than half: keep the whole right half, and of the left half what comes before the sector's end.
        Before.Clear();
        Before.AddRange(mesh.Vertices);
        Cut(mesh, middle, side);
        Kept.Clear();
        Kept.AddRange(mesh.Vertices);
        mesh.Vertices.Clear();
        mesh.Vertices.AddRange(Before);
        Cut(mesh, middle, -side);
        Cut(mesh, middle, end);
        mesh.Vertices.AddRange(Kept);
    }

    /// <summary>Keeps what lies on the side of a line to which <paramref name="inward"/> points.</summary>
    private static void Cut(UIMesh mesh, Vector2 through, Vector2 inward)
    {
        var vertices = mesh.Vertices;
        var count = vertices.Count;
        Span<UIVertex> corners = stackalloc UIVertex[4];
        for (var i = 0; i < count; i += 3)
        {
            var kept = 0;
            for (var k = 0; k < 3; k++)
            {
                var (from, to) = (vertices[i + k], vertices[i + (k + 1) % 3]);
                var (d1, d2) = (Distance(from), Distance(to));
                if (d1 >= 0) corners[kept++] = from;
                if (d1 >= 0 != d2 >= 0) corners[kept++] = Between(from, to, d1 / (d1 - d2));
            }
            for (var k = 2; k < kept; k++)
            {
                vertices.Add(corners[0]);
                vertices.Add(corners[k - 1]);
                vertices.Add(corners[k]);
            }
        }
        vertices.RemoveRange(0, count);

        float Distance(in UIVertex vertex) => Vector2.Dot(new Vector2(vertex.Position.X, vertex.Position.Y) - through, inward);
    }

    private static UIVertex Between(in UIVertex a, in UIVertex b, float share) => new()
    {
        Position = Vector3.Lerp(a.Position, b.Position, share),
        UV = Vector2.Lerp(a.UV, b.UV, share),
        Color = Color.Lerp(a.Color, b.Color, share),
    };
}
