using System.Numerics;

namespace Engine;

/// <summary>Moves an object through points on a smooth curve (Catmull-Rom).</summary>
internal sealed class PathTween(Transform target, IReadOnlyList<Vector3> points, float seconds, Action<int>? onPoint) : Tween(target, seconds)
{
    private const int Pieces = 10;
    /// <summary>How close the object must be to a point to have reached it, in points.</summary>
    private const float Near = 1e-4f;

    private Vector3[] path = [];
    /// <summary>The distance of each piece's end from the start, for an even speed.</summary>
    private float[] distances = [];
    private int skipped;
    /// <summary>The last position on the path, in points.</summary>
    private float last = -1;

    private protected override float Begin()
    {
        // An object that stands on the first point begins there; any other moves to that point first.
        skipped = points.Count > 0 && Vector3.DistanceSquared(target.Position, points[0]) < 1e-6f ? 0 : 1;
        path = skipped == 0 ? [.. points] : [target.Position, .. points];
        distances = new float[(path.Length - 1) * Pieces + 1];
        for (var i = 1; i < distances.Length; i++)
        {
            distances[i] = distances[i - 1] + Vector3.Distance(At((i - 1f) / Pieces), At((float)i / Pieces));
        }
        return distances[^1];
    }

    private protected override void Show(float share, int waysBefore)
    {
        var at = share >= 1 ? path.Length - 1 : Place(MathF.Max(share, 0) * distances[^1]);
        target.Position = At(at) + (path[^1] - path[0]) * waysBefore;
        var before = last;
        last = at;
        for (var i = MathF.Floor(before + Near) + 1; i <= at + Near; i++) Reach((int)i);
        for (var i = MathF.Ceiling(before - Near) - 1; i >= at - Near; i--) Reach((int)i);
    }

    private protected override void Rewind() => last = -1;

    private void Reach(int point)
    {
        if (point >= skipped) onPoint?.Invoke(point - skipped);
    }

    /// <summary>The position on the path, in points, after a distance.</summary>
    private float Place(float distance)
    {
        var piece = Array.BinarySearch(distances, distance);
        if (piece >= 0) return (float)piece / Pieces;
        piece = ~piece;
        return (piece - 1 + (distance - distances[piece - 1]) / (distances[piece] - distances[piece - 1])) / Pieces;
    }

    private Vector3 At(float place)
    {
        var i = Math.Clamp((int)place, 0, Math.Max(path.Length - 2, 0));
        var t = place - i;
        var (a, b) = (path[i], path[Math.Min(i + 1, path.Length - 1)]);
        // Beyond its ends, the path is extended in a straight line.
        var before = i > 0 ? path[i - 1] : a + a - b;
        var after = i + 2 < path.Length ? path[i + 2] : b + b - a;
        var (leave, arrive) = ((b - before) / 2, (after - a) / 2);
        return a + t * (leave + t * (3 * (b - a) - 2 * leave - arrive + t * (leave + arrive - 2 * (b - a))));
    }
}
