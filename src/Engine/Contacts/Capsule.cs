using System.Numerics;

namespace Engine;

/// <summary>An upright capsule: the centres of its lower and upper hemispheres, and its radius.</summary>
internal readonly record struct Capsule(Vector3 Low, Vector3 High, float Radius)
{
    public Capsule Moved(Vector3 by) => this with { Low = Low + by, High = High + by };

    /// <summary>
    /// The distance from the capsule's axis to the box, and the direction out of the box. If the axis is inside the box, the distance is
    /// negative and the direction is that of the shortest way out.
    /// </summary>
    public float Distance(ContactBox box, out Vector3 normal)
    {
        var a = box.ToLocal(Low);
        var along = box.ToLocalDirection(High - Low);
        var at = Closest(a, along, box.Half);
        var away = at - Vector3.Clamp(at, -box.Half, box.Half);
        var distance = away.Length();
        if (distance > 1e-5f)
        {
            normal = box.ToWorldDirection(away / distance);
            return distance;
        }
        var b = a + along;
        var shortest = float.MaxValue;
        var best = Vector3.UnitY;
        for (var i = 0; i < 3; i++)
        {
            var up = box.Half[i] - MathF.Min(a[i], b[i]);
            var down = box.Half[i] + MathF.Max(a[i], b[i]);
            if (up < shortest) (shortest, best) = (up, Axis(i));
            if (down < shortest) (shortest, best) = (down, -Axis(i));
        }
        normal = box.ToWorldDirection(best);
        return -shortest;

        static Vector3 Axis(int i) => i == 0 ? Vector3.UnitX : i == 1 ? Vector3.UnitY : Vector3.UnitZ;
    }

    public bool Touches(in Capsule other)
    {
        var gap = MathF.Max(Low.Y - other.High.Y, other.Low.Y - High.Y);
        return new Vector3(Low.X - other.Low.X, MathF.Max(gap, 0), Low.Z - other.Low.Z).Length() < Radius + other.Radius;
    }

    public bool Contains(Vector3 point) => Vector3.Distance(point, OnAxis(point.Y)) < Radius;

    /// <summary>The distance along the ray at which it meets the capsule; below 0 for a miss.</summary>
    public float Raycast(Vector3 origin, Vector3 direction, out Vector3 normal)
    {
        // First the cylinder, then the two hemispheres.
        var best = -1f;
        normal = default;
        var square = Radius * Radius;
        var from = new Vector2(origin.X - Low.X, origin.Z - Low.Z);
        var flat = new Vector2(direction.X, direction.Z);
        if (flat.LengthSquared() > 1e-12f && Enter(flat.LengthSquared(), Vector2.Dot(from, flat), from.LengthSquared() - square) is >= 0 and var t)
        {
            var y = origin.Y + direction.Y * t;
            if (y >= Low.Y && y <= High.Y) best = t;
        }
        ReadOnlySpan<Vector3> ends = [Low, High];
        foreach (var end in ends)
        {
            var off = origin - end;
            var hit = Enter(direction.LengthSquared(), Vector3.Dot(off, direction), off.LengthSquared() - square);
            if (hit >= 0 && (best < 0 || hit < best)) best = hit;
        }
        if (best < 0) return -1;
        var at = origin + direction * best;
        normal = Vector3.Normalize(at - OnAxis(at.Y));
        return best;

        static float Enter(float a, float b, float c)
        {
            var root = b * b - a * c;
            return root < 0 ? -1 : (-b - MathF.Sqrt(root)) / a;
        }
    }

    private Vector3 OnAxis(float y) => Low with { Y = Math.Clamp(y, Low.Y, High.Y) };

    /// <summary>
    /// The point of a line that is closest to a box around the origin. Found by bisection, because the distance has only one minimum.
    /// </summary>
    private static Vector3 Closest(Vector3 from, Vector3 along, Vector3 half)
    {
        if (along.LengthSquared() < 1e-12f || Slope(0) >= 0) return from;
        if (Slope(1) <= 0) return from + along;
        var (low, high) = (0f, 1f);
        for (var i = 0; i < 16; i++)
        {
            var middle = (low + high) / 2;
            if (Slope(middle) < 0) low = middle;
            else high = middle;
        }
        return from + along * high;

        float Slope(float t)
        {
            var at = from + along * t;
            return Vector3.Dot(at - Vector3.Clamp(at, -half, half), along);
        }
    }
}
