using System.Numerics;

namespace Engine;

/// <summary>
/// An object's place in the tree and in space. Left-handed, y up: an unrotated object looks along +z with +x on its right;
/// Euler degrees are applied z, x, y.
/// </summary>
public class Transform
{
    internal readonly List<Transform> ChildList = [];
    /// <summary>Its object's bodies that take part in contacts.</summary>
    internal List<ContactBody>? Bodies;
    private Transform? parent;
    private protected Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool stale = true;

    public SceneObject Object { get; }

    /// <summary>Raised by one whenever the object's place in the world may have changed.</summary>
    public int Version { get; private set; }

    /// <summary>Whether it, or one above it, is a part of a screen.</summary>
    public bool IsOnScreen { get; private set; }

    internal Transform(SceneObject owner) => (Object, IsOnScreen) = (owner, this is UIRect);

    public Transform? Parent
    {
        get => parent;
        set => SetParent(value);
    }

    public Transform Root => parent == null ? this : parent.Root;

    public int ChildCount => ChildList.Count;
    public Transform Child(int index) => ChildList[index];
    /// <summary>A copy, so that the children can be moved or destroyed while going through it.</summary>
    public Transform[] Children => ChildList.ToArray();

    public int SiblingIndex
    {
        get => parent?.ChildList.IndexOf(this) ?? Object.SceneOfRoot?.RootList.IndexOf(Object) ?? 0;
        set
        {
            if (Object.IsGone) return;
            if (parent == null)
            {
                Object.SceneOfRoot?.Move(Object, value);
                return;
            }
            parent.ChildList.Remove(this);
            parent.ChildList.Insert(Math.Clamp(value, 0, parent.ChildList.Count), this);
            parent.ChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value || IsRefused(value.X + value.Y + value.Z, "place")) return;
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
            localScale = value;
            MarkStale();
        }
    }

    public Vector3 LocalAngles
    {
        get => Angles3.Of(localRotation);
        set => LocalRotation = Angles3.Rotation(value);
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
        get => Angles3.Of(Rotation);
        set => Rotation = Angles3.Rotation(value);
    }

    /// <summary>The scale in the world, without the skew that rotated parents of uneven scale would add.</summary>
    public Vector3 WorldScale => parent == null ? localScale : parent.WorldScale * localScale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angles3.Look(value, Vector3.UnitY);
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
        var turn = Angles3.Rotation(degrees);
        if (aboutOwnAxes) LocalRotation = Quaternion.Normalize(localRotation * turn);
        else Rotation = Quaternion.Normalize(turn * Rotation);
    }

    public void LookAt(Vector3 point, Vector3? up = null)
    {
        if (point != Position) Rotation = Angles3.Look(point - Position, up ?? Vector3.UnitY);
    }

    public void SetParent(Transform? newParent, bool keepWorld = true)
    {
        if (Object.IsGone || newParent == parent && (newParent != null || Object.SceneOfRoot != null)) return;
        for (var at = newParent; at != null; at = at.parent)
        {
            if (at == this) throw new InvalidOperationException($"{Object.Name} can't be put below itself");
        }
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        LeaveSiblings();
        parent = newParent;
        if (newParent != null)
        {
            newParent.ChildList.Add(this);
            newParent.ChildrenChanged();
        }
        else if (!Object.IsTemplate)
        {
            World.ActiveScene.Adopt(Object);
        }
        FindScreen();
        ParentSet();
        MarkStale();
        if (keepWorld)
        {
            var outer = newParent?.WorldScale ?? Vector3.One;
            Position = position;
            Rotation = rotation;
            LocalScale = new Vector3(Part(scale.X, outer.X), Part(scale.Y, outer.Y), Part(scale.Z, outer.Z));
        }
        // What is put below a destroyed object goes with it.
        if (newParent is { Object.IsGone: true }) Object.Destroy();
        else if (!Object.IsTemplate) Lifecycle.RefreshTree(Object);

        static float Part(float whole, float outer) => outer == 0 ? whole : whole / outer;
    }

    public bool IsBelow(Transform ancestor)
    {
        for (var at = this; at != null; at = at.parent)
        {
            if (at == ancestor) return true;
        }
        return false;
    }

    /// <summary>A descendant by path "Panel/Title", hidden ones too.</summary>
    public Transform? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in ChildList)
        {
            if (!name.SequenceEqual(child.Object.Name)) continue;
            if (slash < 0) return child;
            if (child.Find(path[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }

    internal void LeaveSiblings()
    {
        if (parent != null)
        {
            parent.ChildList.Remove(this);
            parent.ChildrenChanged();
        }
        Object.SceneOfRoot?.Release(Object);
    }

    /// <summary>Takes over another's place as it is and joins a parent that is still outside the world: for copies.</summary>
    internal virtual void TakePlace(Transform from, Transform? newParent)
    {
        (localPosition, localRotation, localScale) = (from.localPosition, from.localRotation, from.localScale);
        parent = newParent;
        newParent?.ChildList.Add(this);
        FindScreen();
    }

    private void FindScreen()
    {
        var isOnScreen = this is UIRect || parent is { IsOnScreen: true };
        if (isOnScreen == IsOnScreen) return;
        IsOnScreen = isOnScreen;
        foreach (var child in ChildList) child.FindScreen();
    }

    private protected void MarkStale()
    {
        Version++;
        if (stale) return;
        stale = true;
        if (Bodies != null) Contacts.NoteMove(Bodies);
        foreach (var child in ChildList) child.MarkStale();
    }

    private protected virtual void PositionSet() { }
    private protected virtual void ParentSet() { }
    /// <summary>A child came, went, moved or was shown or hidden: layouts look again.</summary>
    internal virtual void ChildrenChanged() => parent?.ChildrenChanged();

    /// <summary>One wrong division must not make an object vanish for good.</summary>
    private bool IsRefused(float sum, string what)
    {
        if (float.IsFinite(sum)) return false;
        Log.Error($"{Object.Name}: a {what} that is no number is refused");
        return true;
    }

    /// <summary>How a turn looks below a parent of that scale: negative ones mirror it.</summary>
    private static Quaternion Mirrored(Quaternion turn, Vector3 scale)
    {
        if (scale.X < 0) (turn.Y, turn.Z) = (-turn.Y, -turn.Z);
        if (scale.Y < 0) (turn.X, turn.Z) = (-turn.X, -turn.Z);
        if (scale.Z < 0) (turn.X, turn.Y) = (-turn.X, -turn.Y);
        return turn;
    }

    private void Refresh()
    {
        var local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = localPosition;
        toWorld = parent == null ? local : local * parent.ToWorld;
        stale = false;
    }
}
