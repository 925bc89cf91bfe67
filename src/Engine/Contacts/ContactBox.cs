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

    private const float Endless = 1e6f;

    internal Vector3 Middle;
    internal Vector3 Half;
    internal Vector3 AxisX;
    internal Vector3 AxisY;
    internal Vector3 AxisZ;

    private (Vector3 Center, Vector3 Size, bool IsTrigger, bool IsFlat) read;

    internal override bool IsTrigger => isTrigger;
    internal override bool IsFlat => flat;

    private protected override bool HasNewShape()
        => read.Size != size || read.Center != center || read.IsTrigger != isTrigger || read.IsFlat != flat;

    private protected override void Read()
    {
        read = (center, size, isTrigger, flat);
        var turn = Transform.Rotation;
        Middle = Transform.TransformPoint(center);
        Half = Vector3.Abs(size * Transform.WorldScale) / 2;
        AxisX = Vector3.Transform(Vector3.UnitX, turn);
        AxisY = Vector3.Transform(Vector3.UnitY, turn);
        AxisZ = Vector3.Transform(Vector3.UnitZ, turn);
        if (flat) (Middle.Z, Half.Z) = (0, Endless);
        var reach = Vector3.Abs(AxisX) * Half.X + Vector3.Abs(AxisY) * Half.Y + Vector3.Abs(AxisZ) * Half.Z;
        Min = Middle - reach;
        Max = Middle + reach;
    }

    internal Vector3 Axis(int index) => index switch { 0 => AxisX, 1 => AxisY, _ => AxisZ };

    /// <summary>Converts a point of the world to the box's own axes, relative to its middle.</summary>
    internal Vector3 ToLocal(Vector3 point) => ToLocalDirection(point - Middle);
    internal Vector3 ToLocalDirection(Vector3 direction)
        => new(Vector3.Dot(direction, AxisX), Vector3.Dot(direction, AxisY), Vector3.Dot(direction, AxisZ));
    internal Vector3 ToWorldDirection(Vector3 own) => AxisX * own.X + AxisY * own.Y + AxisZ * own.Z;

    internal override bool Contains(Vector3 point)
    {
        var own = Vector3.Abs(ToLocal(point));
        return own.X < Half.X && own.Y < Half.Y && own.Z < Half.Z;
    }

    internal override bool Touches(ContactBody other)
        => other is ContactBox box ? !IsApart(this, box) && !IsApart(box, this) && !IsApartByEdges(box) : other.Touches(this);

    internal override float Raycast(Vector3 origin, Vector3 direction, out Vector3 normal)
    {
        var from = ToLocal(origin);
        var localDirection = ToLocalDirection(direction);
        var near = float.NegativeInfinity;
        var far = float.PositiveInfinity;
        var side = 0;
        normal = default;
        for (var i = 0; i < 3; i++)
        {
            if (MathF.Abs(localDirection[i]) < 1e-9f)
            {
                if (MathF.Abs(from[i]) > Half[i]) return -1;
                continue;
            }
            var a = (-Half[i] - from[i]) / localDirection[i];
            var b = (Half[i] - from[i]) / localDirection[i];
            if (MathF.Min(a, b) > near) (near, side) = (MathF.Min(a, b), i);
            far = MathF.Min(far, MathF.Max(a, b));
            if (near > far) return -1;
        }
        if (near < 0) return -1;
        normal = Axis(side) * -MathF.Sign(localDirection[side]);
        return near;
    }

    private static bool IsApart(ContactBox a, ContactBox b)
    {
        var between = b.Middle - a.Middle;
        return Apart(a.AxisX, a.Half.X) || Apart(a.AxisY, a.Half.Y) || Apart(a.AxisZ, a.Half.Z);

        bool Apart(Vector3 axis, float half) => MathF.Abs(Vector3.Dot(between, axis)) > half + b.ReachAlong(axis);
    }

    private bool IsApartByEdges(ContactBox other)
    {
        var between = other.Middle - Middle;
        ReadOnlySpan<Vector3> mine = [AxisX, AxisY, AxisZ];
        ReadOnlySpan<Vector3> theirs = [other.AxisX, other.AxisY, other.AxisZ];
        foreach (var a in mine)
        {
            foreach (var b in theirs)
            {
                var axis = Vector3.Cross(a, b);
                if (axis.LengthSquared() < 1e-6f) continue;
                if (MathF.Abs(Vector3.Dot(between, axis)) > ReachAlong(axis) + other.ReachAlong(axis)) return true;
            }
        }
        return false;
    }

    private float ReachAlong(Vector3 axis)
        => MathF.Abs(Vector3.Dot(AxisX, axis)) * Half.X + MathF.Abs(Vector3.Dot(AxisY, axis)) * Half.Y
            + MathF.Abs(Vector3.Dot(AxisZ, axis)) * Half.Z;
}
