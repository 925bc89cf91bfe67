using System.Numerics;

namespace Engine;

/// <summary>
/// An object's place in the tree and in space. Left-handed, y up: an unrotated object looks along +z with +x on its right;
/// Euler degrees are applied z, x, y.
/// </summary>
public partial class Transform
{
    /// <summary>The object's bodies that take part in contacts.</summary>
    internal List<ContactBody>? Bodies;
    private protected Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool stale = true;

    public SceneObject Object { get; }

    /// <summary>Raised by one whenever the object's place in the world may have changed.</summary>
    public int Version { get; private set; }

    /// <summary>Whether this transform or one of its ancestors is a <see cref="UIRect"/>.</summary>
    public bool IsInUI { get; private set; }

    internal Transform(SceneObject owner) => (Object, IsInUI) = (owner, this is UIRect);

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value || IsRefused(value.X + value.Y + value.Z, "place")) return;
            RememberPlace();
            localPosition = value;
            PositionSet();
            MarkStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (IsRefused(value.X + value.Y + value.Z + value.W, "turn")) return;
            RememberPlace();
            localRotation = value;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            RememberPlace();
            localScale = value;
            MarkStale();
        }
    }

    public Vector3 LocalAngles
    {
        get => EulerAngles.Of(localRotation);
        set => LocalRotation = EulerAngles.Rotation(value);
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = parent == null ? value : parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (parent == null) return localRotation;
            var turn = localRotation;
            for (var at = parent; at != null; at = at.parent) turn = at.localRotation * Mirrored(turn, at.localScale);
            return Quaternion.Normalize(turn);
        }
        set => LocalRotation = parent == null ? value
            : Mirrored(Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value), parent.WorldScale);
    }

    public Vector3 Angles
    {
        get => EulerAngles.Of(Rotation);
        set => Rotation = EulerAngles.Rotation(value);
    }

    /// <summary>The scale in the world, without the skew that rotated parents of uneven scale would add.</summary>
    public Vector3 WorldScale => parent == null ? localScale : parent.WorldScale * localScale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = EulerAngles.Look(value, Vector3.UnitY);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            if (stale) Refresh();
            return ref toWorld;
        }
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, ToWorld);
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    /// <summary>A point of the world in this object's own space. A scale of 0 on an axis gives 0 there.</summary>
    public Vector3 InverseTransformPoint(Vector3 world)
    {
        if (Matrix4x4.Invert(ToWorld, out var inverse)) return Vector3.Transform(world, inverse);
        var local = Vector3.Transform(world - Position, Quaternion.Inverse(Rotation));
        var scale = WorldScale;
        return new Vector3(Divide(local.X, scale.X), Divide(local.Y, scale.Y), Divide(local.Z, scale.Z));

        static float Divide(float value, float by) => by == 0 ? 0 : value / by;
    }

    public void Translate(Vector3 by, bool inOwnAxes = true) => Position += inOwnAxes ? TransformDirection(by) : by;

    public void Rotate(Vector3 degrees, bool aboutOwnAxes = true)
    {
        var turn = EulerAngles.Rotation(degrees);
        if (aboutOwnAxes) LocalRotation = Quaternion.Normalize(localRotation * turn);
        else Rotation = Quaternion.Normalize(turn * Rotation);
    }

    public void LookAt(Vector3 point, Vector3? up = null)
    {
        if (point != Position) Rotation = EulerAngles.Look(point - Position, up ?? Vector3.UnitY);
    }

    private protected void MarkStale()
    {
        Version++;
        if (stale && lastMovedStep == DrawWorld.NextStep) return;
        lastMovedStep = DrawWorld.NextStep;
        if (!stale && Bodies != null) Contacts.MarkMoved(Bodies);
        stale = true;
        foreach (var child in ChildList) child.MarkStale();
    }

    private protected virtual void PositionSet() { }

    /// <summary>Refuses NaN and infinity: one wrong division must not make an object vanish for good.</summary>
    private bool IsRefused(float sum, string what)
    {
        if (float.IsFinite(sum)) return false;
        Log.Error($"{Object.Name}: a {what} that is no number is refused");
        return true;
    }

    /// <summary>A rotation as it appears below a parent of that scale: negative axes mirror it.</summary>
    private static Quaternion Mirrored(Quaternion turn, Vector3 scale)
    {
        if (scale.X < 0) (turn.Y, turn.Z) = (-turn.Y, -turn.Z);
        if (scale.Y < 0) (turn.X, turn.Z) = (-turn.X, -turn.Z);
        if (scale.Z < 0) (turn.X, turn.Y) = (-turn.X, -turn.Y);
        return turn;
    }

    private void Refresh()
    {
        var local = ToParent(localPosition, localRotation, localScale);
        toWorld = parent == null ? local : local * parent.ToWorld;
        stale = false;
    }

    private static Matrix4x4 ToParent(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var matrix = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        matrix.Translation = position;
        return matrix;
    }
}
