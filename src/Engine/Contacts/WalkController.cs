using System.Numerics;

namespace Engine;

/// <summary>
/// An upright capsule that walks: it slides along solid boxes, climbs slopes and low steps, and is never stopped by another controller.
/// While disabled it neither moves nor touches anything.
/// </summary>
public sealed class WalkController : ContactBody
{
    public Vector3 center;
    public float height = 2;
    public float radius = 0.5f;
    /// <summary>Up to this distance above the ground it still counts as standing on it.</summary>
    public float skinWidth = 0.08f;

    private const float StepHeight = 0.3f;
    private const float Clearance = 0.001f;
    /// <summary>How deep it may stay in a box when it is wedged between two.</summary>
    private const float MaxWedgeDepth = 0.01f;
    /// <summary>The y of the normal of the steepest ground on which it can stand, a slope of 45 degrees.</summary>
    private static readonly float MinGroundNormalY = MathF.Cos(45 * EulerAngles.DegToRad);
    private static readonly List<ContactBox> Near = [];
    private static readonly List<ContactBody> Candidates = [];

    /// <summary>The capsule in the world.</summary>
    private Capsule body;

    /// <summary>Whether the last move ended on ground.</summary>
    public bool IsGrounded { get; private set; }

    private (Vector3 Center, float Height, float Radius) read;

    internal override bool IsTrigger => false;

    private protected override bool HasNewShape() => read.Center != center || read.Height != height || read.Radius != radius;

    private protected override void Read()
    {
        read = (center, height, radius);
        var scale = Vector3.Abs(Transform.WorldScale);
        var width = radius * MathF.Max(scale.X, scale.Z);
        var middle = Transform.TransformPoint(center);
        var rise = Vector3.UnitY * MathF.Max(height * scale.Y / 2 - width, 0);
        Place(new Capsule(middle - rise, middle + rise, width));
    }

    /// <summary>
    /// Moves as far as solid boxes allow. This also pushes it out of a box that has become solid around it, even without any motion.
    /// </summary>
    public void Move(Vector3 motion)
    {
        if (!IsActive) return;
        if (!float.IsFinite(motion.LengthSquared()))
        {
            Log.Error($"{this}: a motion of {motion} is refused");
            return;
        }
        Refresh();
        var from = body.Low;
        FindNear(motion);
        IsGrounded = false;
        // Move in pieces of at most half the radius, so that it can't jump over thin boxes.
        var stretches = Math.Max(1, (int)MathF.Ceiling(motion.Length() / MathF.Max(body.Radius / 2, 0.01f)));
        var stretch = motion / stretches;
        for (var i = 0; i < stretches; i++)
        {
            // Under a low edge, boxes may push it into one another. Then only its vertical motion counts, or it stays where it is.
            if (!TryShift(stretch, motion)) TryShift(stretch with { X = 0, Z = 0 }, motion);
        }
        // A controller that can't fall because it is caught between two edges is grounded too. At the top of a jump the fall is still too
        // small to tell.
        if (motion.Y <= 0) IsGrounded |= StandsOnGround() || motion.Y < -Clearance && body.Low.Y - from.Y > motion.Y / 10;
        Near.Clear();
        Candidates.Clear();
        if (body.Low != from) Transform.Position += body.Low - from;
    }

    private void FindNear(Vector3 motion)
    {
        var reach = new Vector3(skinWidth + StepHeight) + Vector3.Abs(motion);
        var (min, max) = (Min - reach, Max + reach);
        Contacts.FindAlong(min.Z, max.Z, Candidates);
        foreach (var body in Candidates)
        {
            if (body is not ContactBox { isTrigger: false, flat: false } box || box.Object == Object) continue;
            if (!Layers.Collide(Object.Layer, box.Object.Layer)) continue;
            if (box.ReachesInto(min, max)) Near.Add(box);
        }
    }

    /// <summary>
    /// Moves by one piece, and out of the boxes that it then overlaps. Stays in place and returns false if it would end up deeper in them.
    /// </summary>
    private bool TryShift(Vector3 by, Vector3 motion)
    {
        var before = body;
        IsGrounded = false;
        Shift(by);
        for (var turn = 0; turn < 6; turn++)
        {
            if (!Resolve(motion)) return true;
        }
        var depth = DeepestOverlap();
        if (depth < MaxWedgeDepth) return true;
        var after = body;
        Place(before);
        if (DeepestOverlap() < depth) return false;
        Place(after);
        return true;
    }

    /// <summary>How deep it is in a box; of several, the greatest depth.</summary>
    private float DeepestOverlap()
    {
        var depth = 0f;
        foreach (var box in Near) depth = MathF.Max(depth, body.Radius - body.Distance(box, out _));
        return depth;
    }

    /// <summary>
    /// Pushes the capsule out of the ground, or else out of the box in which it is deepest. Returns whether it was in any.
    /// </summary>
    private bool Resolve(Vector3 motion)
    {
        ContactBox? deepest = null;
        var (depth, isGround) = (0f, false);
        Vector3 outwards = default;
        foreach (var box in Near)
        {
            var inside = body.Radius - body.Distance(box, out var normal);
            var carries = normal.Y >= MinGroundNormalY;
            if (inside <= 1e-5f || (carries == isGround ? inside <= depth : isGround)) continue;
            deepest = box;
            depth = inside;
            outwards = normal;
            isGround = carries;
        }
        if (deepest == null) return false;
        if (depth > body.Radius)
        {
            EscapeFrom(deepest);
            return true;
        }

        if (isGround)
        {
            // Straight up, so that it doesn't creep down a slope on which it stands.
            Shift(Vector3.UnitY * (depth / outwards.Y + Clearance));
            if (motion.Y <= 0) IsGrounded = true;
            return true;
        }
        if (outwards.Y < -0.5f)
        {
            // A box above it must not push it into the ground on which it stands.
            if (!IsGrounded) Shift(outwards * (depth + Clearance));
            return true;
        }
        if (ClimbsOnto(deepest, motion)) return true;
        var level = new Vector3(outwards.X, 0, outwards.Z);
        if (level.LengthSquared() < 1e-6f) Shift(outwards * (depth + Clearance));
        else Shift(Vector3.Normalize(level) * (depth / level.Length() + Clearance));
        return true;
    }

    /// <summary>
    /// Moves it out of a box that contains its axis, by the shortest way that doesn't end in another box or below the ground.
    /// </summary>
    private void EscapeFrom(ContactBox box)
    {
        var (start, tall) = (body, Max.Y - Min.Y);
        var (a, b) = (box.ToLocal(start.Low), box.ToLocal(start.High));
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
            var outwards = box.Axis(best / 2) * (best % 2 == 0 ? 1 : -1);
            var by = outwards * (shortest + start.Radius + Clearance);
            // A way down that is longer than the capsule is tall may lead through a floor.
            if (by.Y < -tall) continue;
            shortestOfAll ??= by;
            if (by.Length() > 4 * tall) break;
            Place(start.Moved(by));
            // A slight overlap is fine: the next call of Resolve removes it.
            if (DeepestOverlap() < start.Radius / 2) return;
        }
        Place(start.Moved(shortestOfAll!.Value));
    }

    private bool ClimbsOnto(ContactBox box, Vector3 motion)
    {
        var feet = body.Low.Y - body.Radius;
        var rise = box.Max.Y - feet + Clearance;
        if (motion.Y > 0 || rise <= 0 || rise > StepHeight) return false;
        Shift(Vector3.UnitY * rise);
        foreach (var other in Near)
        {
            if (other == box || body.Distance(other, out _) >= body.Radius) continue;
            Shift(Vector3.UnitY * -rise);
            return false;
        }
        IsGrounded = true;
        return true;
    }

    private bool StandsOnGround()
    {
        foreach (var box in Near)
        {
            if (body.Distance(box, out var normal) <= body.Radius + skinWidth && normal.Y >= MinGroundNormalY) return true;
        }
        return false;
    }

    private void Shift(Vector3 by) => Place(body.Moved(by));

    private void Place(in Capsule at)
    {
        body = at;
        Min = at.Low - new Vector3(at.Radius);
        Max = at.High + new Vector3(at.Radius);
    }

    internal override bool Touches(ContactBody other) => other switch
    {
        ContactBox box => body.Distance(box, out _) < body.Radius,
        WalkController walker => body.Touches(walker.body),
        _ => false,
    };

    internal override bool Contains(Vector3 point) => body.Contains(point);

    internal override float Raycast(Vector3 origin, Vector3 direction, out Vector3 normal) => body.Raycast(origin, direction, out normal);
}
