using System.Numerics;

namespace Engine;

/// <summary>
/// An object's position, rotation and scale, and its parent and children. Left-handed, y up: an unrotated object looks along +z with +x on
/// its right; Euler degrees are applied z, x, y.
/// </summary>
public partial class Transform
{
    /// <summary>The object's bodies that take part in contacts.</summary>
    internal List<ContactBody>? Bodies;
    private protected Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool isStale = true;

    public SceneObject Object { get; }

    /// <summary>Raised by one whenever the object's position, rotation or scale in the world may have changed.</summary>
    public int Version { get; private set; }

    /// <summary>Whether this transform or one of its ancestors is a <see cref="UIRect"/>.</summary>
    public bool IsInUI { get; private set; }

    internal Transform(SceneObject owner)
    {
        Object = owner;
        IsInUI = this is UIRect;
    }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value || IsRefused(value.X + value.Y + value.Z, "position")) return;
            RecordPose();
            localPosition = value;
            OnPositionChanged();
            MarkStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (IsRefused(value.X + value.Y + value.Z + value.W, "rotation")) return;
            RecordPose();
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
            RecordPose();
            localScale = value;
            MarkStale();
        }
    }

    public Vector3 LocalAngles
    {
        get => EulerAngles.Of(localRotation);
        set => LocalRotation = EulerAngles.ToQuaternion(value);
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
            var rotation = localRotation;
            for (var ancestor = parent; ancestor != null; ancestor = ancestor.parent)
            {
                rotation = ancestor.localRotation * Mirrored(rotation, ancestor.localScale);
            }
            return Quaternion.Normalize(rotation);
        }
        set => LocalRotation = parent == null ? value
            : Mirrored(Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value), parent.WorldScale);
    }

    public Vector3 Angles
    {
        get => EulerAngles.Of(Rotation);
        set => Rotation = EulerAngles.ToQuaternion(value);
    }

    /// <summary>The scale in the world, without the skew that rotated parents of uneven scale would add.</summary>
    public Vector3 WorldScale => parent == null ? localScale : parent.WorldScale * localScale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = EulerAngles.RotationToward(value, Vector3.UnitY);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            if (isStale) UpdateToWorld();
            return ref toWorld;
        }
    }

    public Vector3 TransformPoint(Vector3 localPoint) => Vector3.Transform(localPoint, ToWorld);
    public Vector3 TransformDirection(Vector3 localDirection) => Vector3.Transform(localDirection, Rotation);
    public Vector3 InverseTransformDirection(Vector3 worldDirection) => Vector3.Transform(worldDirection, Quaternion.Inverse(Rotation));

    /// <summary>A point of the world in this object's own space. A scale of 0 on an axis gives 0 there.</summary>
    public Vector3 InverseTransformPoint(Vector3 worldPoint)
    {
        if (Matrix4x4.Invert(ToWorld, out var inverse)) return Vector3.Transform(worldPoint, inverse);
        var localPoint = Vector3.Transform(worldPoint - Position, Quaternion.Inverse(Rotation));
        var scale = WorldScale;
        return new Vector3(Divide(localPoint.X, scale.X), Divide(localPoint.Y, scale.Y), Divide(localPoint.Z, scale.Z));

        static float Divide(float value, float divisor) => divisor == 0 ? 0 : value / divisor;
    }

    public void Translate(Vector3 offset, bool inLocalAxes = true) => Position += inLocalAxes ? TransformDirection(offset) : offset;

    public void Rotate(Vector3 degrees, bool aboutLocalAxes = true)
    {
        var rotation = EulerAngles.ToQuaternion(degrees);
        if (aboutLocalAxes) LocalRotation = Quaternion.Normalize(localRotation * rotation);
        else Rotation = Quaternion.Normalize(rotation * Rotation);
    }

    public void LookAt(Vector3 point, Vector3? up = null)
    {
        if (point != Position) Rotation = EulerAngles.RotationToward(point - Position, up ?? Vector3.UnitY);
    }

    private protected void MarkStale()
    {
        Version++;
        // All children are marked already.
        if (isStale && lastMovedStep == DrawWorld.NextStep) return;
        lastMovedStep = DrawWorld.NextStep;
        if (!isStale && Bodies != null) Contacts.MarkMoved(Bodies);
        isStale = true;
        foreach (var child in ChildList) child.MarkStale();
    }

    private protected virtual void OnPositionChanged() { }

    /// <summary>
    /// Refuses values with NaN or infinity, which their sum shows, and logs them: one wrong division must not make an object vanish for good.
    /// </summary>
    private bool IsRefused(float sum, string valueName)
    {
        if (float.IsFinite(sum)) return false;
        Log.Error($"{Object.Name}: the new {valueName} isn't finite and is ignored");
        return true;
    }

    /// <summary>A rotation as it appears below a parent of that scale: negative axes mirror it.</summary>
    private static Quaternion Mirrored(Quaternion rotation, Vector3 scale)
    {
        if (scale.X < 0) (rotation.Y, rotation.Z) = (-rotation.Y, -rotation.Z);
        if (scale.Y < 0) (rotation.X, rotation.Z) = (-rotation.X, -rotation.Z);
        if (scale.Z < 0) (rotation.X, rotation.Y) = (-rotation.X, -rotation.Y);
        return rotation;
    }

    private void UpdateToWorld()
    {
        var localMatrix = CreateLocalMatrix(localPosition, localRotation, localScale);
        toWorld = parent == null ? localMatrix : localMatrix * parent.ToWorld;
        isStale = false;
    }

    private static Matrix4x4 CreateLocalMatrix(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var matrix = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        matrix.Translation = position;
        return matrix;
    }
}
