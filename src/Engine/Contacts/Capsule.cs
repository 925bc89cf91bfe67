using System.Numerics;

namespace Engine;

/// <summary>An upright capsule: the centers of its lower and upper hemispheres, and its radius.</summary>
internal readonly record struct Capsule(Vector3 LowerCenter, Vector3 UpperCenter, float Radius)
{
    public Capsule MovedBy(Vector3 offset) => this with { LowerCenter = LowerCenter + offset, UpperCenter = UpperCenter + offset };

    /// <summary>
    /// The distance from the capsule's axis to the box, and the direction out of the box. If the axis is inside the box, the distance is
    /// negative and the direction is that of the shortest way out.
    /// </summary>
    public float Distance(ContactBox box, out Vector3 normal)
    {
        var lower = box.ToLocal(LowerCenter);
        var axis = box.ToLocalDirection(UpperCenter - LowerCenter);
        var closest = ClosestPoint(lower, axis, box.HalfSize);
        var offset = closest - Vector3.Clamp(closest, -box.HalfSize, box.HalfSize);
        var distance = offset.Length();
        if (distance > 1e-5f)
        {
            normal = box.ToWorldDirection(offset / distance);
            return distance;
        }
        // The axis is inside: find the nearest of the six sides.
        var upper = lower + axis;
        var shortestDistance = float.MaxValue;
        var shortestDirection = Vector3.UnitY;
        for (var i = 0; i < 3; i++)
        {
            var positiveDistance = box.HalfSize[i] - MathF.Min(lower[i], upper[i]);
            var negativeDistance = box.HalfSize[i] + MathF.Max(lower[i], upper[i]);
            if (positiveDistance < shortestDistance) (shortestDistance, shortestDirection) = (positiveDistance, UnitAxis(i));
            if (negativeDistance < shortestDistance) (shortestDistance, shortestDirection) = (negativeDistance, -UnitAxis(i));
        }
        normal = box.ToWorldDirection(shortestDirection);
        return -shortestDistance;

        static Vector3 UnitAxis(int index) => index switch { 0 => Vector3.UnitX, 1 => Vector3.UnitY, _ => Vector3.UnitZ };
    }

    public bool Touches(in Capsule other)
    {
        var verticalGap = MathF.Max(LowerCenter.Y - other.UpperCenter.Y, other.LowerCenter.Y - UpperCenter.Y);
        var offset = new Vector3(LowerCenter.X - other.LowerCenter.X, MathF.Max(verticalGap, 0), LowerCenter.Z - other.LowerCenter.Z);
        return offset.Length() < Radius + other.Radius;
    }

    public bool Contains(Vector3 point) => Vector3.Distance(point, PointOnAxis(point.Y)) < Radius;

    /// <summary>The distance along the ray at which it meets the capsule; below 0 for a miss.</summary>
    public float Raycast(Vector3 origin, Vector3 direction, out Vector3 normal)
    {
        // First the cylinder, then the two hemispheres.
        var nearest = -1f;
        normal = default;
        var radiusSquared = Radius * Radius;
        var flatOrigin = new Vector2(origin.X - LowerCenter.X, origin.Z - LowerCenter.Z);
        var flatDirection = new Vector2(direction.X, direction.Z);
        if (flatDirection.LengthSquared() > 1e-12f)
        {
            var distance = SmallerRoot(
                flatDirection.LengthSquared(), Vector2.Dot(flatOrigin, flatDirection), flatOrigin.LengthSquared() - radiusSquared);
            var y = origin.Y + direction.Y * distance;
            if (distance >= 0 && y >= LowerCenter.Y && y <= UpperCenter.Y) nearest = distance;
        }
        ReadOnlySpan<Vector3> ends = [LowerCenter, UpperCenter];
        foreach (var end in ends)
        {
            var offset = origin - end;
            var distance = SmallerRoot(direction.LengthSquared(), Vector3.Dot(offset, direction), offset.LengthSquared() - radiusSquared);
            if (distance >= 0 && (nearest < 0 || distance < nearest)) nearest = distance;
        }
        if (nearest < 0) return -1;
        var point = origin + direction * nearest;
        normal = Vector3.Normalize(point - PointOnAxis(point.Y));
        return nearest;

        // The first solution of a * x * x + 2 * b * x + c = 0; -1 if there is none.
        static float SmallerRoot(float a, float b, float c)
        {
            var discriminant = b * b - a * c;
            return discriminant < 0 ? -1 : (-b - MathF.Sqrt(discriminant)) / a;
        }
    }

    private Vector3 PointOnAxis(float y) => LowerCenter with { Y = Math.Clamp(y, LowerCenter.Y, UpperCenter.Y) };

    /// <summary>
    /// The point of a line that is closest to a box around the origin. Found by bisection, because the distance has only one minimum.
    /// </summary>
    private static Vector3 ClosestPoint(Vector3 from, Vector3 axis, Vector3 halfSize)
    {
        if (axis.LengthSquared() < 1e-12f || Slope(0) >= 0) return from;
        if (Slope(1) <= 0) return from + axis;
        var (low, high) = (0f, 1f);
        for (var i = 0; i < 16; i++)
        {
            var midpoint = (low + high) / 2;
            if (Slope(midpoint) < 0) low = midpoint;
            else high = midpoint;
        }
        return from + axis * high;

        float Slope(float t)
        {
            var point = from + axis * t;
            return Vector3.Dot(point - Vector3.Clamp(point, -halfSize, halfSize), axis);
        }
    }
}
