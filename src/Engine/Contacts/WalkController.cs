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
    /// <summary>How often it is pushed out of a box after each piece of a motion: one push may lead into the next box.</summary>
    private const int MaxPushes = 6;
    private const int BoxSideCount = 6;
    /// <summary>The y of the normal of the steepest ground on which it can stand, a slope of 45 degrees.</summary>
    private static readonly float MinGroundNormalY = MathF.Cos(45 * EulerAngles.DegToRad);
    private static readonly List<ContactBox> NearBoxes = [];
    private static readonly List<ContactBody> Candidates = [];

    /// <summary>The capsule in the world.</summary>
    private Capsule capsule;

    /// <summary>Whether the last move ended on ground.</summary>
    public bool IsGrounded { get; private set; }

    private (Vector3 Center, float Height, float Radius) readShape;

    internal override bool IsTrigger => false;

    private protected override bool HasNewShape() => readShape.Center != center || readShape.Height != height || readShape.Radius != radius;

    private protected override void ReadShape()
    {
        readShape = (center, height, radius);
        var scale = Vector3.Abs(Transform.WorldScale);
        var worldRadius = radius * MathF.Max(scale.X, scale.Z);
        var worldCenter = Transform.TransformPoint(center);
        var halfAxis = Vector3.UnitY * MathF.Max(height * scale.Y / 2 - worldRadius, 0);
        SetCapsule(new Capsule(worldCenter - halfAxis, worldCenter + halfAxis, worldRadius));
    }

    /// <summary>
    /// Moves as far as solid boxes allow. This also pushes it out of a box that has become solid around it, even without any motion.
    /// </summary>
    public void Move(Vector3 motion)
    {
        if (!IsActive) return;
        if (!float.IsFinite(motion.LengthSquared()))
        {
            Log.Error($"{this}: a motion of {motion} is ignored");
            return;
        }
        Refresh();
        var start = capsule.LowerCenter;
        FindNearBoxes(motion);
        IsGrounded = false;
        // Move in pieces of at most half the radius, so that it can't jump over thin boxes.
        var pieceCount = Math.Max(1, (int)MathF.Ceiling(motion.Length() / MathF.Max(capsule.Radius / 2, 0.01f)));
        var pieceMotion = motion / pieceCount;
        for (var i = 0; i < pieceCount; i++)
        {
            // Under a low edge, boxes may push it into one another. Then only its vertical motion counts, or it stays where it is.
            if (!TryMovePiece(pieceMotion, motion)) TryMovePiece(pieceMotion with { X = 0, Z = 0 }, motion);
        }
        if (motion.Y <= 0 && !IsGrounded)
        {
            // A controller that can't fall because it is caught between two edges is grounded too. At the top of a jump the fall is still
            // too small to tell.
            var isCaught = motion.Y < -Clearance && capsule.LowerCenter.Y - start.Y > motion.Y / 10;
            IsGrounded = isCaught || StandsOnGround();
        }
        NearBoxes.Clear();
        Candidates.Clear();
        if (capsule.LowerCenter != start) Transform.Position += capsule.LowerCenter - start;
    }

    private void FindNearBoxes(Vector3 motion)
    {
        var searchMargin = new Vector3(skinWidth + StepHeight) + Vector3.Abs(motion);
        var (min, max) = (Min - searchMargin, Max + searchMargin);
        Contacts.FindAlongZ(min.Z, max.Z, Candidates);
        foreach (var body in Candidates)
        {
            if (body is not ContactBox { isTrigger: false, flat: false } box || box.Object == Object) continue;
            if (!Layers.CanCollide(Object.Layer, box.Object.Layer)) continue;
            if (box.OverlapsBounds(min, max)) NearBoxes.Add(box);
        }
    }

    /// <summary>
    /// Moves by one piece, and out of the boxes that it then overlaps. Stays in place and returns false if it would end up deeper in them.
    /// </summary>
    private bool TryMovePiece(Vector3 offset, Vector3 motion)
    {
        var previousCapsule = capsule;
        IsGrounded = false;
        MoveCapsule(offset);
        for (var push = 0; push < MaxPushes; push++)
        {
            if (!ResolveOverlap(motion)) return true;
        }
        var depth = MaxOverlapDepth();
        if (depth < MaxWedgeDepth) return true;
        var movedCapsule = capsule;
        SetCapsule(previousCapsule);
        if (MaxOverlapDepth() < depth) return false;
        SetCapsule(movedCapsule);
        return true;
    }

    /// <summary>How deep it is in a box; of several, the greatest depth.</summary>
    private float MaxOverlapDepth()
    {
        var depth = 0f;
        foreach (var box in NearBoxes) depth = MathF.Max(depth, capsule.Radius - capsule.Distance(box, out _));
        return depth;
    }

    /// <summary>
    /// Pushes the capsule out of the ground, or else out of the box in which it is deepest. Returns whether it was in any.
    /// </summary>
    private bool ResolveOverlap(Vector3 motion)
    {
        ContactBox? deepestBox = null;
        var depth = 0f;
        var isGround = false;
        Vector3 outwards = default;
        foreach (var box in NearBoxes)
        {
            var boxDepth = capsule.Radius - capsule.Distance(box, out var normal);
            var isWalkable = normal.Y >= MinGroundNormalY;
            if (boxDepth <= 1e-5f) continue;
            // Ground takes precedence; between two boxes of the same kind, the greater depth does.
            var isOutranked = isWalkable == isGround ? boxDepth <= depth : isGround;
            if (isOutranked) continue;
            deepestBox = box;
            depth = boxDepth;
            outwards = normal;
            isGround = isWalkable;
        }
        if (deepestBox == null) return false;
        if (depth > capsule.Radius)
        {
            EscapeFrom(deepestBox);
            return true;
        }

        if (isGround)
        {
            // Straight up, so that it doesn't creep down a slope on which it stands.
            MoveCapsule(Vector3.UnitY * (depth / outwards.Y + Clearance));
            if (motion.Y <= 0) IsGrounded = true;
            return true;
        }
        if (outwards.Y < -0.5f)
        {
            // A box above it must not push it into the ground on which it stands.
            if (!IsGrounded) MoveCapsule(outwards * (depth + Clearance));
            return true;
        }
        if (TryClimbOnto(deepestBox, motion)) return true;
        var horizontal = new Vector3(outwards.X, 0, outwards.Z);
        if (horizontal.LengthSquared() < 1e-6f) MoveCapsule(outwards * (depth + Clearance));
        else MoveCapsule(Vector3.Normalize(horizontal) * (depth / horizontal.Length() + Clearance));
        return true;
    }

    /// <summary>
    /// Moves it out of a box that contains its axis, by the shortest way that doesn't end in another box or below the ground.
    /// </summary>
    private void EscapeFrom(ContactBox box)
    {
        var startCapsule = capsule;
        var capsuleHeight = Max.Y - Min.Y;
        var lower = box.ToLocal(startCapsule.LowerCenter);
        var upper = box.ToLocal(startCapsule.UpperCenter);
        NearBoxes.Clear();
        FindNearBoxes(new Vector3(2 * box.HalfSize.Length()));
        Vector3? shortestOffset = null;
        // Try the sides from the nearest to the farthest. Each axis has two, first the one in its positive direction.
        Span<bool> isTried = stackalloc bool[BoxSideCount];
        for (var attempt = 0; attempt < BoxSideCount; attempt++)
        {
            var nearestSide = 0;
            var shortestDistance = float.MaxValue;
            for (var side = 0; side < BoxSideCount; side++)
            {
                if (isTried[side]) continue;
                var axis = side / 2;
                var distance = box.HalfSize[axis] + (side % 2 == 0 ? -MathF.Min(lower[axis], upper[axis]) : MathF.Max(lower[axis], upper[axis]));
                if (distance < shortestDistance) (nearestSide, shortestDistance) = (side, distance);
            }
            isTried[nearestSide] = true;
            var outwards = box.Axis(nearestSide / 2) * (nearestSide % 2 == 0 ? 1 : -1);
            var offset = outwards * (shortestDistance + startCapsule.Radius + Clearance);
            // A way down that is longer than the capsule is tall may lead through a floor.
            if (offset.Y < -capsuleHeight) continue;
            shortestOffset ??= offset;
            // All further sides are too far away.
            if (offset.Length() > 4 * capsuleHeight) break;
            SetCapsule(startCapsule.MovedBy(offset));
            // A slight overlap is fine: the next call of ResolveOverlap removes it.
            if (MaxOverlapDepth() < startCapsule.Radius / 2) return;
        }
        SetCapsule(startCapsule.MovedBy(shortestOffset!.Value));
    }

    /// <summary>Steps onto a low box, unless there is no room above it.</summary>
    private bool TryClimbOnto(ContactBox box, Vector3 motion)
    {
        var feetHeight = capsule.LowerCenter.Y - capsule.Radius;
        var climbHeight = box.Max.Y - feetHeight + Clearance;
        if (motion.Y > 0 || climbHeight <= 0 || climbHeight > StepHeight) return false;
        MoveCapsule(Vector3.UnitY * climbHeight);
        foreach (var otherBox in NearBoxes)
        {
            if (otherBox == box || capsule.Distance(otherBox, out _) >= capsule.Radius) continue;
            MoveCapsule(Vector3.UnitY * -climbHeight);
            return false;
        }
        IsGrounded = true;
        return true;
    }

    private bool StandsOnGround()
    {
        foreach (var box in NearBoxes)
        {
            if (capsule.Distance(box, out var normal) <= capsule.Radius + skinWidth && normal.Y >= MinGroundNormalY) return true;
        }
        return false;
    }

    private void MoveCapsule(Vector3 offset) => SetCapsule(capsule.MovedBy(offset));

    private void SetCapsule(in Capsule newCapsule)
    {
        capsule = newCapsule;
        Min = newCapsule.LowerCenter - new Vector3(newCapsule.Radius);
        Max = newCapsule.UpperCenter + new Vector3(newCapsule.Radius);
    }

    internal override bool Touches(ContactBody other) => other switch
    {
        ContactBox box => capsule.Distance(box, out _) < capsule.Radius,
        WalkController walker => capsule.Touches(walker.capsule),
        _ => false,
    };

    internal override bool Contains(Vector3 point) => capsule.Contains(point);

    internal override float Raycast(Vector3 origin, Vector3 direction, out Vector3 normal) => capsule.Raycast(origin, direction, out normal);
}
