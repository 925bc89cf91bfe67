using System.Numerics;

namespace Engine;

/// <summary>
/// An upright capsule that walks: it slides along solid boxes, climbs slopes and low steps, and is never stopped by another
/// controller. Switched off it neither moves nor is touched.
/// </summary>
public sealed class WalkController : ContactBody
{
    public Vector3 center;
    public float height = 2;
    public float radius = 0.5f;
    /// <summary>It rests at most this far above the ground.</summary>
    public float skinWidth = 0.08f;
    /// <summary>The steepest ground, in degrees, on which it stands.</summary>
    public float slopeLimit = 45;
    public float stepHeight = 0.3f;

    private const float Gap = 0.001f;
    /// <summary>So deep in a box it may stay between two that leave it no room.</summary>
    private const float Squeeze = 0.01f;
    private static readonly List<ContactBox> Near = [];
    private static readonly List<ContactBody> Beside = [];

    internal Vector3 Low;
    internal Vector3 High;
    internal float Width;

    /// <summary>Whether the last move ended on ground.</summary>
    public bool IsGrounded { get; private set; }

    private (Vector3 Center, float Height, float Radius) read;

    internal override bool IsTrigger => false;

    private protected override bool HasNewShape() => read.Center != center || read.Height != height || read.Radius != radius;

    private protected override void Read()
    {
        read = (center, height, radius);
        var scale = Vector3.Abs(Transform.WorldScale);
        Width = radius * MathF.Max(scale.X, scale.Z);
        var middle = Transform.TransformPoint(center);
        var rise = Vector3.UnitY * MathF.Max(height * scale.Y / 2 - Width, 0);
        Place(middle - rise, middle + rise);
    }

    /// <summary>Moves as far as solid boxes let it. Also called with no motion, it leaves a box that turned solid around it.</summary>
    public void Move(Vector3 motion)
    {
        if (!IsActive) return;
        if (!float.IsFinite(motion.LengthSquared()))
        {
            Log.Error($"{this}: a motion of {motion} is refused");
            return;
        }
        Refresh();
        var from = Low;
        FindNear(motion);
        IsGrounded = false;
        // No stretch is longer than half the radius, so that no board is thin enough to be jumped over.
        var stretches = Math.Max(1, (int)MathF.Ceiling(motion.Length() / MathF.Max(Width / 2, 0.01f)));
        var stretch = motion / stretches;
        for (var i = 0; i < stretches; i++)
        {
            // Under a low edge the boxes push it into one another. Then it only falls or rises, or stays where it is.
            if (!TryShift(stretch, motion)) TryShift(stretch with { X = 0, Z = 0 }, motion);
        }
        // Who can't fall stands as well, caught between two edges.
        if (motion.Y <= 0) IsGrounded |= StandsOnGround() || Low.Y - from.Y > motion.Y / 10;
        Near.Clear();
        Beside.Clear();
        if (Low != from) Transform.Position += Low - from;
    }

    private void FindNear(Vector3 motion)
    {
        var reach = new Vector3(skinWidth + stepHeight) + Vector3.Abs(motion);
        var (min, max) = (Min - reach, Max + reach);
        Contacts.FindAlong(min.Z, max.Z, Beside);
        foreach (var body in Beside)
        {
            if (body is not ContactBox { isTrigger: false, flat: false } box || box.Object == Object) continue;
            if (!Layers.Meet(Object.Layer, box.Object.Layer)) continue;
            if (box.Min.Z <= max.Z && box.Max.Z >= min.Z && box.Min.X <= max.X && box.Max.X >= min.X && box.Min.Y <= max.Y && box.Max.Y >= min.Y)
            {
                Near.Add(box);
            }
        }
    }

    /// <summary>Goes a stretch and leaves the boxes it comes into. Where that leads deeper into them, it stays.</summary>
    private bool TryShift(Vector3 by, Vector3 motion)
    {
        var (low, high) = (Low, High);
        IsGrounded = false;
        Shift(by);
        for (var turn = 0; turn < 6; turn++)
        {
            if (!Resolve(motion)) return true;
        }
        var depth = Depth();
        if (depth < Squeeze) return true;
        var (newLow, newHigh) = (Low, High);
        Place(low, high);
        if (Depth() < depth) return false;
        Place(newLow, newHigh);
        return true;
    }

    /// <summary>How deep it is in the box it is in deepest.</summary>
    private float Depth()
    {
        var depth = 0f;
        foreach (var box in Near) depth = MathF.Max(depth, Width - Distance(box, out _));
        return depth;
    }

    /// <summary>Pushes the capsule out of the ground, else out of the box it is in deepest. Returns whether there was one.</summary>
    private bool Resolve(Vector3 motion)
    {
        var limit = MathF.Cos(slopeLimit * Angles3.Degree);
        ContactBox? deepest = null;
        var (depth, isGround) = (0f, false);
        Vector3 way = default;
        foreach (var box in Near)
        {
            var inside = Width - Distance(box, out var normal);
            var carries = normal.Y >= limit;
            if (inside <= 1e-5f || (carries == isGround ? inside <= depth : isGround)) continue;
            (deepest, depth, way, isGround) = (box, inside, normal, carries);
        }
        if (deepest == null) return false;
        if (depth > Width)
        {
            Leave(deepest);
            return true;
        }

        if (isGround)
        {
            // Straight up, so that it doesn't creep down a slope on which it stands.
            Shift(Vector3.UnitY * (depth / way.Y + Gap));
            if (motion.Y <= 0) IsGrounded = true;
            return true;
        }
        if (way.Y < -0.5f)
        {
            // Nothing presses it into the ground on which it stands.
            if (!IsGrounded) Shift(way * (depth + Gap));
            return true;
        }
        if (ClimbsOnto(deepest, motion)) return true;
        var level = new Vector3(way.X, 0, way.Z);
        if (level.LengthSquared() < 1e-6f) Shift(way * (depth + Gap));
        else Shift(Vector3.Normalize(level) * (depth / level.Length() + Gap));
        return true;
    }

    /// <summary>Out of a box that holds its axis: the shortest way that doesn't end in another one or below the ground.</summary>
    private void Leave(ContactBox box)
    {
        var (low, high, tall) = (Low, High, Max.Y - Min.Y);
        var (a, b) = (box.ToOwn(low), box.ToOwn(high));
        Near.Clear();
        FindNear(new Vector3(2 * box.Half.Length()));
        Vector3? shortestOfAll = null;
        Span<bool> isTried = stackalloc bool[6];
        for (var tries = 0; tries < 6; tries++)
        {
            var (best, shortest) = (0, float.MaxValue);
            for (var i = 0; i < 6; i++)
            {
                var length = box.Half[i / 2] + (i % 2 == 0 ? -MathF.Min(a[i / 2], b[i / 2]) : MathF.Max(a[i / 2], b[i / 2]));
                if (!isTried[i] && length < shortest) (best, shortest) = (i, length);
            }
            isTried[best] = true;
            var way = (best / 2 == 0 ? box.AxisX : best / 2 == 1 ? box.AxisY : box.AxisZ) * (best % 2 == 0 ? 1 : -1);
            var by = way * (shortest + Width + Gap);
            // Further down than it is tall there may be the other side of a floor.
            if (by.Y < -tall) continue;
            shortestOfAll ??= by;
            if (by.Length() > 4 * tall) break;
            Place(low + by, high + by);
            // What it only brushes there pushes it off next.
            if (Depth() < Width / 2) return;
        }
        Place(low + shortestOfAll!.Value, high + shortestOfAll.Value);
    }

    private bool ClimbsOnto(ContactBox box, Vector3 motion)
    {
        var feet = Low.Y - Width;
        var rise = box.Max.Y - feet + Gap;
        if (motion.Y > 0 || rise <= 0 || rise > stepHeight) return false;
        Shift(Vector3.UnitY * rise);
        foreach (var other in Near)
        {
            if (other == box || Distance(other, out _) >= Width) continue;
            Shift(Vector3.UnitY * -rise);
            return false;
        }
        IsGrounded = true;
        return true;
    }

    private bool StandsOnGround()
    {
        var limit = MathF.Cos(slopeLimit * Angles3.Degree);
        foreach (var box in Near)
        {
            if (Distance(box, out var normal) <= Width + skinWidth && normal.Y >= limit) return true;
        }
        return false;
    }

    private void Shift(Vector3 by) => Place(Low + by, High + by);

    private void Place(Vector3 low, Vector3 high)
    {
        (Low, High) = (low, high);
        Min = low - new Vector3(Width);
        Max = high + new Vector3(Width);
    }

    /// <summary>
    /// How far the capsule's axis is from the box, and the way out of it. An axis inside the box counts as less than 0:
    /// then the way out is the shortest one.
    /// </summary>
    private float Distance(ContactBox box, out Vector3 normal)
    {
        var a = box.ToOwn(Low);
        var along = box.TurnIn(High - Low);
        var at = Closest(a, along, box.Half);
        var away = at - Vector3.Clamp(at, -box.Half, box.Half);
        var distance = away.Length();
        if (distance > 1e-5f)
        {
            normal = box.TurnOut(away / distance);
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
        normal = box.TurnOut(best);
        return -shortest;

        static Vector3 Axis(int i) => i == 0 ? Vector3.UnitX : i == 1 ? Vector3.UnitY : Vector3.UnitZ;
    }

    /// <summary>The point of a line that is closest to a box around the origin: halving, since the distance has one valley.</summary>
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

    internal override bool Touches(ContactBody other) => other switch
    {
        ContactBox box => Distance(box, out _) < Width,
        WalkController walker => MathF.Max(Low.Y - walker.High.Y, walker.Low.Y - High.Y) is var gap
            && new Vector3(Low.X - walker.Low.X, MathF.Max(gap, 0), Low.Z - walker.Low.Z).Length() < Width + walker.Width,
        _ => false,
    };

    internal override bool Contains(Vector3 point)
        => Vector3.Distance(point, new Vector3(Low.X, Math.Clamp(point.Y, Low.Y, High.Y), Low.Z)) < Width;

    internal override float Meet(Vector3 origin, Vector3 direction, out Vector3 normal)
    {
        // The mantle first, then the two half balls.
        var best = -1f;
        normal = default;
        var from = new Vector2(origin.X - Low.X, origin.Z - Low.Z);
        var way = new Vector2(direction.X, direction.Z);
        if (way.LengthSquared() > 1e-12f && Enter(way.LengthSquared(), Vector2.Dot(from, way), from.LengthSquared()) is >= 0 and var t)
        {
            var y = origin.Y + direction.Y * t;
            if (y >= Low.Y && y <= High.Y) best = t;
        }
        ReadOnlySpan<Vector3> ends = [Low, High];
        foreach (var end in ends)
        {
            var off = origin - end;
            var hit = Enter(direction.LengthSquared(), Vector3.Dot(off, direction), off.LengthSquared());
            if (hit >= 0 && (best < 0 || hit < best)) best = hit;
        }
        if (best < 0) return -1;
        var at = origin + direction * best;
        normal = Vector3.Normalize(at - new Vector3(Low.X, Math.Clamp(at.Y, Low.Y, High.Y), Low.Z));
        return best;

        float Enter(float a, float b, float square)
        {
            var root = b * b - a * (square - Width * Width);
            return root < 0 ? -1 : (-b - MathF.Sqrt(root)) / a;
        }
    }
}
