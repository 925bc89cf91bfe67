using System.Numerics;

namespace Engine;

/// <summary>
/// Remembers an object's transform before the last step, so that frames between two steps can interpolate it. An object that has jumped,
/// has just been shown or has changed its parent is not interpolated.
/// </summary>
internal struct Interpolation
{
    /// <summary>The cosine of 50 degrees. Up to this turn, a matrix may be interpolated element by element.</summary>
    private const float SmallTurn = 0.64f;

    private Matrix4x4 now;
    private Matrix4x4 before;
    private Transform? parent;
    private int version;
    private float stride;
    private bool isKnown;
    private bool turns;

    /// <summary>Whether the last step moved the object, so that frames before the step's end interpolate it.</summary>
    public bool IsMoving { get; private set; }

    public void Forget() => (isKnown, IsMoving, stride) = (false, false, 0);

    /// <summary>Whether there is nothing to note, because the object moved neither in this step nor in the one before.</summary>
    public readonly bool IsAtRest(Transform of) => version == of.Version && isKnown && !IsMoving && stride == 0;

    /// <summary>
    /// Called after each step. An object that moves further than <paramref name="reach"/>, and much further than in the step before, has
    /// jumped.
    /// </summary>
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

    /// <summary>The transform to draw the object with.</summary>
    public readonly Matrix4x4 MatrixOf(Transform of)
    {
        var share = DrawWorld.Share;
        if (!IsMoving || share >= 1) return of.ToWorld;
        if (turns) return Matrix4x4.Lerp(before, now, share);
        var matrix = now;
        matrix.Translation = Vector3.Lerp(before.Translation, now.Translation, share);
        return matrix;
    }

    private static bool IsNear(Vector4 a, Vector4 b) => Vector4.Dot(a, b) >= SmallTurn * MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
}
