using System.Numerics;

namespace Engine;

/// <summary>A box that rotates and scales with its object: either solid, or a trigger that reports what enters it.</summary>
public class ContactBox : ContactBody
{
    public Vector3 center;
    public Vector3 size = Vector3.One;
    public bool isTrigger;
    /// <summary>For objects on a screen: depth doesn't count, and only flat boxes touch it.</summary>
    public bool flat;

    private const float FlatHalfDepth = 1e6f;

    internal Vector3 WorldCenter;
    internal Vector3 HalfSize;
    internal Vector3 AxisX;
    internal Vector3 AxisY;
    internal Vector3 AxisZ;

    private (Vector3 Center, Vector3 Size, bool IsTrigger, bool IsFlat) readShape;

    internal override bool IsTrigger => isTrigger;
    internal override bool IsFlat => flat;

    private protected override bool HasNewShape()
        => readShape.Size != size || readShape.Center != center || readShape.IsTrigger != isTrigger || readShape.IsFlat != flat;

    private protected override void ReadShape()
    {
        readShape = (center, size, isTrigger, flat);
        var rotation = Transform.Rotation;
        WorldCenter = Transform.TransformPoint(center);
        HalfSize = Vector3.Abs(size * Transform.WorldScale) / 2;
        AxisX = Vector3.Transform(Vector3.UnitX, rotation);
        AxisY = Vector3.Transform(Vector3.UnitY, rotation);
        AxisZ = Vector3.Transform(Vector3.UnitZ, rotation);
        if (flat)
        {
            WorldCenter.Z = 0;
            HalfSize.Z = FlatHalfDepth;
        }
        var extent = Vector3.Abs(AxisX) * HalfSize.X + Vector3.Abs(AxisY) * HalfSize.Y + Vector3.Abs(AxisZ) * HalfSize.Z;
        Min = WorldCenter - extent;
        Max = WorldCenter + extent;
    }

    internal Vector3 Axis(int index) => index switch { 0 => AxisX, 1 => AxisY, _ => AxisZ };

    /// <summary>Converts a point of the world to the box's own axes, relative to its center.</summary>
    internal Vector3 ToLocal(Vector3 point) => ToLocalDirection(point - WorldCenter);
    internal Vector3 ToLocalDirection(Vector3 direction)
        => new(Vector3.Dot(direction, AxisX), Vector3.Dot(direction, AxisY), Vector3.Dot(direction, AxisZ));
    internal Vector3 ToWorldDirection(Vector3 localDirection) => AxisX * localDirection.X + AxisY * localDirection.Y + AxisZ * localDirection.Z;

    internal override bool Contains(Vector3 point)
    {
        var localPoint = Vector3.Abs(ToLocal(point));
        return localPoint.X < HalfSize.X && localPoint.Y < HalfSize.Y && localPoint.Z < HalfSize.Z;
    }

    internal override bool Touches(ContactBody other)
    {
        if (other is not ContactBox box) return other.Touches(this);
        // Two boxes are apart if a plane fits between them, parallel to a face of either or to an edge of each.
        return !IsApartByFaces(this, box) && !IsApartByFaces(box, this) && !IsApartByEdges(box);
    }

    internal override float Raycast(Vector3 origin, Vector3 direction, out Vector3 normal)
    {
        var localOrigin = ToLocal(origin);
        var localDirection = ToLocalDirection(direction);
        var entryDistance = float.NegativeInfinity;
        var exitDistance = float.PositiveInfinity;
        var entryAxis = 0;
        normal = default;
        for (var i = 0; i < 3; i++)
        {
            if (MathF.Abs(localDirection[i]) < 1e-9f)
            {
                if (MathF.Abs(localOrigin[i]) > HalfSize[i]) return -1;
                continue;
            }
            // The distances at which the ray passes the two sides of this axis. Inside the box it is between both sides of all three.
            var a = (-HalfSize[i] - localOrigin[i]) / localDirection[i];
            var b = (HalfSize[i] - localOrigin[i]) / localDirection[i];
            if (MathF.Min(a, b) > entryDistance)
            {
                entryDistance = MathF.Min(a, b);
                entryAxis = i;
            }
            exitDistance = MathF.Min(exitDistance, MathF.Max(a, b));
            if (entryDistance > exitDistance) return -1;
        }
        if (entryDistance < 0) return -1;
        normal = Axis(entryAxis) * -MathF.Sign(localDirection[entryAxis]);
        return entryDistance;
    }

    private static bool IsApartByFaces(ContactBox a, ContactBox b)
    {
        var centerOffset = b.WorldCenter - a.WorldCenter;
        return IsApartAlong(a.AxisX, a.HalfSize.X) || IsApartAlong(a.AxisY, a.HalfSize.Y) || IsApartAlong(a.AxisZ, a.HalfSize.Z);

        bool IsApartAlong(Vector3 axis, float halfSize) => MathF.Abs(Vector3.Dot(centerOffset, axis)) > halfSize + b.ExtentAlong(axis);
    }

    private bool IsApartByEdges(ContactBox other)
    {
        var centerOffset = other.WorldCenter - WorldCenter;
        ReadOnlySpan<Vector3> axes = [AxisX, AxisY, AxisZ];
        ReadOnlySpan<Vector3> otherAxes = [other.AxisX, other.AxisY, other.AxisZ];
        foreach (var a in axes)
        {
            foreach (var b in otherAxes)
            {
                var axis = Vector3.Cross(a, b);
                if (axis.LengthSquared() < 1e-6f) continue;
                if (MathF.Abs(Vector3.Dot(centerOffset, axis)) > ExtentAlong(axis) + other.ExtentAlong(axis)) return true;
            }
        }
        return false;
    }

    private float ExtentAlong(Vector3 axis)
        => MathF.Abs(Vector3.Dot(AxisX, axis)) * HalfSize.X + MathF.Abs(Vector3.Dot(AxisY, axis)) * HalfSize.Y
            + MathF.Abs(Vector3.Dot(AxisZ, axis)) * HalfSize.Z;
}
