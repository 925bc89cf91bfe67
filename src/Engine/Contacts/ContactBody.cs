using System.Numerics;

namespace Engine;

/// <summary>Anything that takes part in contacts. Its place is read anew whenever its object has moved or its shape was changed.</summary>
public abstract class ContactBody : Component
{
    private int readVersion = -1;

    /// <summary>A new number for each time it is switched on, so that a body that comes back counts as entering.</summary>
    internal int Life;
    /// <summary>It has moved, or come, since the bodies were last put in order.</summary>
    internal bool HasMoved;
    internal Vector3 Min;
    internal Vector3 Max;

    internal abstract bool IsTrigger { get; }
    /// <summary>Boxes of screens lie in a world of their own, without depth.</summary>
    internal virtual bool IsFlat => false;

    protected internal override void Join()
    {
        readVersion = -1;
        (Transform.Bodies ??= []).Add(this);
        Contacts.Add(this);
    }

    protected internal override void Leave()
    {
        Transform.Bodies?.Remove(this);
        Contacts.Remove(this);
    }

    /// <summary>Reads the place again if anything about it has changed.</summary>
    internal void Refresh()
    {
        if (!HasNewShape() && Transform.Version == readVersion) return;
        Read();
        readVersion = Transform.Version;
        Contacts.HasChanged = true;
    }

    private protected abstract bool HasNewShape();
    private protected abstract void Read();
    internal abstract bool Touches(ContactBody other);
    internal abstract bool Contains(Vector3 point);
    /// <summary>The distance along the ray at which it meets the body; below 0 for a miss.</summary>
    internal abstract float Meet(Vector3 origin, Vector3 direction, out Vector3 normal);

    internal bool MayTouch(ContactBody other) => ReachesInto(other.Min, other.Max);

    /// <summary>Whether the room that it takes along the world's axes meets another one.</summary>
    internal bool ReachesInto(Vector3 min, Vector3 max)
        => Min.Z <= max.Z && Max.Z >= min.Z && Min.X <= max.X && Max.X >= min.X && Min.Y <= max.Y && Max.Y >= min.Y;
}
