using System.Numerics;

namespace Game.Battle;

/// <summary>Curves through three control points, as entrances, springs and thrown bullets use them.</summary>
public static class MyBezier
{
    private const int SegmentCount = 10;

    public static Vector3[] GetBezier(IReadOnlyList<Transform> controlPoints)
    {
        var points = new Vector3[SegmentCount + 1];
        if (controlPoints.Count < 3) return points;
        var start = controlPoints[0].Position;
        var control = controlPoints[1].Position;
        var end = controlPoints[2].Position;
        for (var i = 0; i <= SegmentCount; i++) points[i] = CalculateCubicBezierPoint(i / (float)SegmentCount, start, control, end);
        return points;
    }

    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2)
        => (1 - t) * (1 - t) * p0 + 2 * t * (1 - t) * p1 + t * t * p2;

    /// <summary>Creates the control points of a record as objects below their owner.</summary>
    internal static Transform[] PlacePoints(Transform owner, TransformData[] pointData) => [.. pointData.Select((data, i) =>
    {
        var point = new SceneObject($"point{i}", owner).Transform;
        TransformTransition.TransformData2InfoWorld(point, data);
        return point;
    })];

    /// <summary>Authoring: creates new control points.</summary>
    internal static Transform[] CreatePoints(Transform owner)
        => [CreatePoint("point0", owner), CreatePoint("point1", owner), CreatePoint("point2", owner)];

    /// <summary>New points start in the middle of the world, wherever their owner is.</summary>
    internal static Transform CreatePoint(string name, Transform owner)
    {
        var point = new SceneObject(name).Transform;
        point.Parent = owner;
        return point;
    }
}
