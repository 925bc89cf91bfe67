using System.Numerics;

namespace Game.Data;

/// <summary>Smooth curves through points.</summary>
public static partial class Tool
{
    /// <summary>
    /// A point of the curve, for t from 0 to 1. At least four points are needed; the first and the last one only shape the ends.
    /// </summary>
    public static Vector3 GetPointOnCurve(Vector3[] gizmoPoints, float t)
    {
        var u = t * (gizmoPoints.Length - 3);
        var i = Math.Min((int)u, gizmoPoints.Length - 4);
        var s = u - i;
        var (p0, p1, p2, p3) = (gizmoPoints[i], gizmoPoints[i + 1], gizmoPoints[i + 2], gizmoPoints[i + 3]);
        return 0.5f * ((-p0 + 3 * p1 - 3 * p2 + p3) * (s * s * s) + (2 * p0 - 5 * p1 + 4 * p2 - p3) * (s * s) + (-p0 + p2) * s + 2 * p1);
    }

    /// <summary>The points for previewing a straight path.</summary>
    public static Vector3[] SetDrawGizmosStraight(Vector3[] wayPoints) => wayPoints;

    /// <summary>The points for previewing a smooth path: ten for each waypoint.</summary>
    public static Vector3[] SetDrawGizmosCurved(Vector3[] waypoints)
    {
        if (waypoints.Length < 2) return [];
        Vector3[] controlPoints = [waypoints[1], .. waypoints, waypoints[^1]];
        var steps = controlPoints.Length * 10;
        var curvePoints = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++) curvePoints[i] = GetPointOnCurve(controlPoints, (float)i / steps);
        return curvePoints;
    }
}
