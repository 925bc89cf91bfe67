using System.Numerics;

namespace Engine;

/// <summary>Moves an object through points on a smooth curve (Catmull-Rom).</summary>
internal sealed class PathTween(Transform target, IReadOnlyList<Vector3> points, float seconds, Action<int>? onPoint) : Tween(target, seconds)
{
    private const int PiecesPerPoint = 10;
    /// <summary>How close the object must be to a point to have reached it, in points.</summary>
    private const float PointTolerance = 1e-4f;

    private Vector3[] path = [];
    /// <summary>The distance of each piece's end from the start, for an even speed.</summary>
    private float[] distances = [];
    private int skippedPoints;
    /// <summary>The last position on the path, in points.</summary>
    private float lastPosition = -1;

    private protected override float Begin()
    {
        // An object that stands on the first point begins there; any other moves to that point first.
        skippedPoints = points.Count > 0 && Vector3.DistanceSquared(target.Position, points[0]) < 1e-6f ? 0 : 1;
        path = skippedPoints == 0 ? [.. points] : [target.Position, .. points];
        distances = new float[(path.Length - 1) * PiecesPerPoint + 1];
        for (var i = 1; i < distances.Length; i++)
        {
            distances[i] = distances[i - 1] + Vector3.Distance(PointAt((i - 1f) / PiecesPerPoint), PointAt((float)i / PiecesPerPoint));
        }
        return distances[^1];
    }

    private protected override void Apply(float progress, int previousRounds)
    {
        var pathPosition = progress >= 1 ? path.Length - 1 : PathPositionAt(MathF.Max(progress, 0) * distances[^1]);
        target.Position = PointAt(pathPosition) + (path[^1] - path[0]) * previousRounds;
        var previousPosition = lastPosition;
        lastPosition = pathPosition;
        // Report every point that was passed since, in either direction.
        for (var i = MathF.Floor(previousPosition + PointTolerance) + 1; i <= pathPosition + PointTolerance; i++) ReportPoint((int)i);
        for (var i = MathF.Ceiling(previousPosition - PointTolerance) - 1; i >= pathPosition - PointTolerance; i--) ReportPoint((int)i);
    }

    private protected override void Rewind() => lastPosition = -1;

    private void ReportPoint(int point)
    {
        if (point >= skippedPoints) onPoint?.Invoke(point - skippedPoints);
    }

    /// <summary>The position on the path, in points, after a distance.</summary>
    private float PathPositionAt(float distance)
    {
        var piece = Array.BinarySearch(distances, distance);
        if (piece >= 0) return (float)piece / PiecesPerPoint;
        // Between two entries, the search returns the complement of the next one's index.
        var next = ~piece;
        var pieceProgress = (distance - distances[next - 1]) / (distances[next] - distances[next - 1]);
        return (next - 1 + pieceProgress) / PiecesPerPoint;
    }

    private Vector3 PointAt(float pathPosition)
    {
        var i = Math.Clamp((int)pathPosition, 0, Math.Max(path.Length - 2, 0));
        var t = pathPosition - i;
        var (a, b) = (path[i], path[Math.Min(i + 1, path.Length - 1)]);
        // Beyond its ends, the path is extended in a straight line.
        var previousPoint = i > 0 ? path[i - 1] : a + a - b;
        var nextPoint = i + 2 < path.Length ? path[i + 2] : b + b - a;
        var (startTangent, endTangent) = ((b - previousPoint) / 2, (nextPoint - a) / 2);
        return a + t * (startTangent + t * (3 * (b - a) - 2 * startTangent - endTangent + t * (startTangent + endTangent - 2 * (b - a))));
    }
}
