using System.Numerics;

namespace Engine;

/// <summary>
/// The base of everything that takes part in contacts. Its position is read again whenever its object has moved or its shape has changed.
/// </summary>
public abstract class ContactBody : Component
{
    private int readVersion = -1;

    /// <summary>A new number each time the body is enabled, so that a body that comes back counts as entering.</summary>
    internal int ActivationId;
    /// <summary>Whether the body has moved, or was added, since the bodies were last sorted.</summary>
    internal bool HasMoved;
    internal Vector3 Min;
    internal Vector3 Max;

    internal abstract bool IsTrigger { get; }
    /// <summary>Flat boxes belong to screens. They have no depth and touch only each other.</summary>
    internal virtual bool IsFlat => false;

    protected internal override void JoinEngine()
    {
        readVersion = -1;
        (Transform.Bodies ??= []).Add(this);
        Contacts.Add(this);
    }

    protected internal override void LeaveEngine()
    {
        Transform.Bodies?.Remove(this);
        Contacts.Remove(this);
    }

    /// <summary>Reads the position and shape again if they have changed.</summary>
    internal void Refresh()
    {
        if (!HasNewShape() && Transform.Version == readVersion) return;
        ReadShape();
        readVersion = Transform.Version;
        Contacts.HasChanged = true;
    }

    private protected abstract bool HasNewShape();
    private protected abstract void ReadShape();
    internal abstract bool Touches(ContactBody other);
    internal abstract bool Contains(Vector3 point);
    /// <summary>The distance along the ray at which it meets the body; below 0 for a miss.</summary>
    internal abstract float Raycast(Vector3 origin, Vector3 direction, out Vector3 normal);

    internal bool MayTouch(ContactBody other) => OverlapsBounds(other.Min, other.Max);

    /// <summary>Whether the body's bounding box along the world's axes overlaps another one.</summary>
    internal bool OverlapsBounds(Vector3 min, Vector3 max)
        => Min.Z <= max.Z && Max.Z >= min.Z && Min.X <= max.X && Max.X >= min.X && Min.Y <= max.Y && Max.Y >= min.Y;
}
