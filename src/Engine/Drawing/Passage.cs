using System.Numerics;

namespace Engine;

/// <summary>
/// Remembers where a thing stood before the last step, so that pictures between two steps can show it on its way. Whoever jumps, has
/// just been shown or hangs on another parent is where he is.
/// </summary>
internal struct Passage
{
    /// <summary>Below this turn a matrix may be blended number by number: the cosine of 50 degrees.</summary>
    private const float SmallTurn = 0.64f;

    private Matrix4x4 now;
    private Matrix4x4 before;
    private Transform? parent;
    private int version;
    private float stride;
    private bool isKnown;
    private bool turns;

    /// <summary>Whether the last step moved it, and a picture before that step's end shows it elsewhere.</summary>
    public bool IsMoving { get; private set; }

    public void Forget() => (isKnown, IsMoving, stride) = (false, false, 0);

    /// <summary>Whether there is nothing to note: it didn't move in this step, nor in the one before.</summary>
    public readonly bool Stands(Transform of) => version == of.Version && isKnown && !IsMoving && stride == 0;

    /// <summary>After each step. Who goes further than <paramref name="reach"/>, and much further than in the step before, has jumped.</summary>
    public void Note(Transform of, float reach)
    {
        if (isKnown && version == of.Version)
        {
            (IsMoving, stride) = (false, 0);
            return;
        }
        (before, now) = (now, of.ToWorld);
        var length = Vector3.Distance(before.Translation, now.Translation);
        IsMoving = isKnown && parent == of.Parent && length <= reach + stride * 3;
        turns = IsMoving && IsNear(before.X, now.X) && IsNear(before.Y, now.Y) && IsNear(before.Z, now.Z);
        (stride, version, parent, isKnown) = (length, of.Version, of.Parent, true);
    }

    /// <summary>Where it is to be drawn.</summary>
    public readonly Matrix4x4 Place(Transform of)
    {
        var share = DrawWorld.Share;
        if (!IsMoving || share >= 1) return of.ToWorld;
        if (turns) return Matrix4x4.Lerp(before, now, share);
        var place = now;
        place.Translation = Vector3.Lerp(before.Translation, now.Translation, share);
        return place;
    }

    private static bool IsNear(Vector4 a, Vector4 b) => Vector4.Dot(a, b) >= SmallTurn * MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
}
