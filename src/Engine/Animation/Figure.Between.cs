using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Interpolates the figure's pose between two steps.</summary>
public sealed partial class Figure
{
    /// <summary>Needed only while the skin matrices are computed, so all figures share it.</summary>
    private static readonly Matrix4x4[] JointsBetween = new Matrix4x4[Skeleton.MaxJoints];

    // The last step, the one before, and the drawn frame between them.
    private Pose? poseLast;
    private Pose? poseBefore;
    private Pose? poseBetween;
    /// <summary>The clip that alone made the pose, and the time within it; null if several were blended.</summary>
    private (JointClip? Clip, float Time) clipLast, clipBefore;
    /// <summary>The clip's own frames around the drawn one.</summary>
    private (Pose From, Pose To)? passed;
    private Matrix4x4[] skinBefore = [];
    private Matrix4x4[] skinBetween = [];
    private (int Step, float Share) between;
    /// <summary>The last steps in which the figure got another pose, and in which it was shown. Before that one it had no pose to come from.</summary>
    private int posedAt = -1, shownAt;

    /// <summary>The skin matrices for the drawn frame, interpolated between the last two steps.</summary>
    public Matrix4x4[] DrawnSkin
    {
        get
        {
            var skin = SkinMatrices;
            if (DrawWorld.Share >= 1 || posedAt != DrawWorld.LastStep || shownAt == posedAt) return skin;
            // The sun's shadow pass and the camera ask for the same frame: interpolate only once.
            if (between == (posedAt, DrawWorld.Share)) return skinBetween;
            between = (posedAt, DrawWorld.Share);
            if (HasTurnedFar()) TurnJoints(DrawWorld.Share);
            else MixSkins(DrawWorld.Share);
            return skinBetween;
        }
    }

    /// <summary>The matrix from a joint to the world in the drawn frame, on which the skin around the joint lies.</summary>
    internal Matrix4x4 DrawnJoint(int joint)
        => Matrix4x4.Invert(model!.Skeleton!.InverseBinds[joint], out var bind) ? bind * DrawnSkin[joint] * DrawnModelToObject * Drawn : Drawn;

    /// <summary>Called before a new pose is shown: keeps the one of the step before.</summary>
    private void RecordPose(Pose pose, JointClip? clip, float time)
    {
        if (posedAt != DrawWorld.NextStep)
        {
            if (skinBefore.Length != joints.Length)
            {
                var skeleton = model!.Skeleton!;
                poseLast = new Pose(skeleton);
                poseBefore = new Pose(skeleton);
                poseBetween = new Pose(skeleton);
                skinBefore = new Matrix4x4[joints.Length];
                skinBetween = new Matrix4x4[joints.Length];
                passed = null;
            }
            (poseLast, poseBefore, skinMatrices, skinBefore) = (poseBefore, poseLast, skinBefore, skinMatrices);
            clipBefore = clipLast;
            posedAt = DrawWorld.NextStep;
        }
        poseLast!.CopyFrom(pose);
        clipLast = (clip, time);
    }

    /// <summary>Whether any joint below the root has turned by more than 70 degrees since the step before.</summary>
    private bool HasTurnedFar()
    {
        for (var i = 1; i < skinMatrices.Length; i++)
        {
            var (a, b) = (skinBefore[i], skinMatrices[i]);
            // The cosines between the old and the new axes add up to 1 + 2 times the cosine of the turn.
            if (Vector4.Sum(a.X * b.X + a.Y * b.Y + a.Z * b.Z) < 1.7f) return true;
        }
        return false;
    }

    /// <summary>Interpolates the rotation of each joint, so that the figure keeps its shape however far it turns.</summary>
    private void TurnJoints(float share)
    {
        var (from, to) = (poseBefore!, poseLast!);
        FindPassedFrames(ref from, ref to, ref share);
        poseBetween!.CopyFrom(to);
        poseBetween.BlendFrom(from, share);
        // The root lies on the ground, but in a somersault the body turns around its hips, the next joint.
        poseBetween.Places[0] += Vector3.Lerp(Hips(from), Hips(to), share) - Hips(poseBetween);
        Place(poseBetween, model!.Skeleton!, JointsBetween, skinBetween);

        static Vector3 Hips(Pose pose) => pose.Places[0] + Vector3.Transform(pose.Places[1], pose.Turns[0]);
    }

    /// <summary>
    /// A quick blow passes several frames of its clip in one step. Interpolating between the nearest two keeps the hand on its way: between
    /// the steps alone, a spin of more than half a turn would go backwards.
    /// </summary>
    private void FindPassedFrames(ref Pose from, ref Pose to, ref float share)
    {
        var (first, last) = (clipBefore.Time * JointClip.Rate, clipLast.Time * JointClip.Rate);
        if (clipLast.Clip is not { } clip || clip != clipBefore.Clip || last <= first) return;
        passed ??= (new Pose(model!.Skeleton!), new Pose(model!.Skeleton!));
        var at = float.Lerp(first, last, share);
        var (start, end) = (MathF.Floor(at), MathF.Floor(at) + 1);
        if (start > first) from = Read(passed.Value.From, start);
        else start = first;
        if (end < last) to = Read(passed.Value.To, end);
        else end = last;
        share = end > start ? (at - start) / (end - start) : 1;

        Pose Read(Pose into, float frame)
        {
            into.CopyFrom(poseLast!);
            clip.Read(frame / JointClip.Rate, into.Turns, into.Places);
            return into;
        }
    }

    /// <summary>
    /// Interpolates the matrices element by element. This is much faster, but would squeeze a figure in a quick spin to a line.
    /// </summary>
    private void MixSkins(float share)
    {
        var from = AsNumbers(skinBefore);
        var to = AsNumbers(skinMatrices);
        var shown = AsNumbers(skinBetween);
        var shares = Vector256.Create(share);
        for (var i = 0; i < shown.Length; i++) shown[i] = from[i] + (to[i] - from[i]) * shares;

        static Span<Vector256<float>> AsNumbers(Matrix4x4[] matrices) => MemoryMarshal.Cast<Matrix4x4, Vector256<float>>(matrices.AsSpan());
    }
}
