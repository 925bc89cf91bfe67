using System.Numerics;

namespace Engine;

/// <summary>Cuts the triangles of a mesh along straight lines.</summary>
internal static class MeshCutter
{
    private static readonly List<UIVertex> OriginalVertices = [];
    private static readonly List<UIVertex> RightHalf = [];

    /// <summary>Keeps the part from the low edge up to a fraction of the distance to the high edge.</summary>
    public static void KeepBelow(UIMesh mesh, Vector2 axis, float min, float max, float amount)
    {
        Cut(mesh, axis * (min + (max - min) * amount), -axis);
    }

    /// <summary>Keeps a sector about a point that begins at the top and runs clockwise.</summary>
    public static void KeepSector(UIMesh mesh, Vector2 center, float amount)
    {
        var angle = amount * MathF.Tau;
        // The inward normals of the sector's edges: of the line straight up, and of the line at its end.
        var startNormal = Vector2.UnitX;
        var endNormal = new Vector2(-MathF.Cos(angle), MathF.Sin(angle));
        if (amount <= 0.5f)
        {
            Cut(mesh, center, startNormal);
            Cut(mesh, center, endNormal);
            return;
        }
        // More than half: keep the whole right half, and of the left half what comes before the sector's end.
        OriginalVertices.Clear();
        OriginalVertices.AddRange(mesh.Vertices);
        Cut(mesh, center, startNormal);
        RightHalf.Clear();
        RightHalf.AddRange(mesh.Vertices);
        mesh.Vertices.Clear();
        mesh.Vertices.AddRange(OriginalVertices);
        Cut(mesh, center, -startNormal);
        Cut(mesh, center, endNormal);
        mesh.Vertices.AddRange(RightHalf);
    }

    /// <summary>Keeps what lies on the side of a line to which <paramref name="inwardNormal"/> points.</summary>
    private static void Cut(UIMesh mesh, Vector2 linePoint, Vector2 inwardNormal)
    {
        var vertices = mesh.Vertices;
        var count = vertices.Count;
        Span<UIVertex> corners = stackalloc UIVertex[4];
        for (var i = 0; i < count; i += 3)
        {
            var cornerCount = 0;
            for (var k = 0; k < 3; k++)
            {
                var (from, to) = (vertices[i + k], vertices[i + (k + 1) % 3]);
                var (fromDistance, toDistance) = (Distance(from), Distance(to));
                var (isFromInside, isToInside) = (fromDistance >= 0, toDistance >= 0);
                if (isFromInside) corners[cornerCount++] = from;
                if (isFromInside != isToInside) corners[cornerCount++] = Interpolate(from, to, fromDistance / (fromDistance - toDistance));
            }
            for (var k = 2; k < cornerCount; k++)
            {
                vertices.Add(corners[0]);
                vertices.Add(corners[k - 1]);
                vertices.Add(corners[k]);
            }
        }
        vertices.RemoveRange(0, count);

        float Distance(in UIVertex vertex) => Vector2.Dot(new Vector2(vertex.Position.X, vertex.Position.Y) - linePoint, inwardNormal);
    }

    private static UIVertex Interpolate(in UIVertex a, in UIVertex b, float progress) => new()
    {
        Position = Vector3.Lerp(a.Position, b.Position, progress),
        UV = Vector2.Lerp(a.UV, b.UV, progress),
        Color = Color.Lerp(a.Color, b.Color, progress),
    };
}
