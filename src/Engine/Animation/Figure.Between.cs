using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Interpolates the figure's pose between two steps.</summary>
public sealed partial class Figure
{
    /// <summary>Needed only while the skin matrices are computed, so all figures share it.</summary>
    private static readonly Matrix4x4[] InterpolatedJoints = new Matrix4x4[Skeleton.MaxJoints];

    // The last step, the one before, and the drawn frame between them.
    private Pose? lastPose;
    private Pose? previousPose;
    private Pose? interpolatedPose;
    /// <summary>The clip that alone made the pose, and the time within it; null if several were blended.</summary>
    private (JointClip? Clip, float Time) lastClip, previousClip;
    /// <summary>The clip's own frames around the drawn one.</summary>
    private (Pose From, Pose To)? passedFrames;
    private Matrix4x4[] previousSkin = [];
    private Matrix4x4[] interpolatedSkin = [];
    private (int Step, float Progress) interpolatedFrame;
    /// <summary>The last step in which the figure got another pose.</summary>
    private int posedStep = -1;
    /// <summary>The step in which the figure appeared or changed its model. There is no earlier pose from which to interpolate.</summary>
    private int shownStep;

    /// <summary>The skin matrices for the drawn frame, interpolated between the last two steps.</summary>
    public Matrix4x4[] DrawnSkin
    {
        get
        {
            var skin = SkinMatrices;
            if (DrawWorld.StepProgress >= 1 || posedStep != DrawWorld.LastStep || shownStep == posedStep) return skin;
            // The sun's shadow pass and the camera ask for the same frame: interpolate only once.
            if (interpolatedFrame == (posedStep, DrawWorld.StepProgress)) return interpolatedSkin;
            interpolatedFrame = (posedStep, DrawWorld.StepProgress);
            if (HasTurnedFar()) InterpolateJoints(DrawWorld.StepProgress);
            else InterpolateMatrices(DrawWorld.StepProgress);
            return interpolatedSkin;
        }
    }

    /// <summary>The matrix from a joint to the world in the drawn frame, on which the skin around the joint lies.</summary>
    internal Matrix4x4 DrawnJointToWorld(int joint)
    {
        if (!Matrix4x4.Invert(model!.Skeleton!.InverseBinds[joint], out var bind)) return DrawnToWorld;
        return bind * DrawnSkin[joint] * DrawnModelToObject * DrawnToWorld;
    }

    /// <summary>Called before a new pose is shown: keeps the pose and the skin of the step before.</summary>
    private void RecordPose(Pose pose, JointClip? clip, float time)
    {
        if (posedStep != DrawWorld.NextStep)
        {
            if (previousSkin.Length != joints.Length)
            {
                var skeleton = model!.Skeleton!;
                lastPose = new Pose(skeleton);
                previousPose = new Pose(skeleton);
                interpolatedPose = new Pose(skeleton);
                previousSkin = new Matrix4x4[joints.Length];
                interpolatedSkin = new Matrix4x4[joints.Length];
                passedFrames = null;
            }
            (lastPose, previousPose) = (previousPose, lastPose);
            (skinMatrices, previousSkin) = (previousSkin, skinMatrices);
            previousClip = lastClip;
            posedStep = DrawWorld.NextStep;
        }
        lastPose!.CopyFrom(pose);
        lastClip = (clip, time);
    }

    /// <summary>Whether any joint below the root has turned by more than 70 degrees since the step before.</summary>
    private bool HasTurnedFar()
    {
        // The cosines between the old and the new axes add up to 1 + 2 * cos(angle).
        const float minCosineSum = 1.7f;
        for (var i = 1; i < skinMatrices.Length; i++)
        {
            var (a, b) = (previousSkin[i], skinMatrices[i]);
            if (Vector4.Sum(a.X * b.X + a.Y * b.Y + a.Z * b.Z) < minCosineSum) return true;
        }
        return false;
    }

    /// <summary>Interpolates the rotation of each joint, so that the figure keeps its shape however far it turns.</summary>
    private void InterpolateJoints(float stepProgress)
    {
        var (from, to, progress) = FindNearestPoses(stepProgress);
        interpolatedPose!.CopyFrom(to);
        interpolatedPose.BlendFrom(from, progress);
        // The root lies on the ground, but in a somersault the body turns around its hips, the next joint.
        interpolatedPose.Positions[0] += Vector3.Lerp(Hips(from), Hips(to), progress) - Hips(interpolatedPose);
        ComputeMatrices(interpolatedPose, model!.Skeleton!, InterpolatedJoints, interpolatedSkin);

        static Vector3 Hips(Pose pose) => pose.Positions[0] + Vector3.Transform(pose.Positions[1], pose.Rotations[0]);
    }

    /// <summary>
    /// The poses before and after the drawn frame, and the progress between them. Usually these are the poses of the last two steps, but a
    /// quick attack passes several frames of its clip in one step. Interpolating between the nearest two of them keeps the hand on its path:
    /// between the steps alone, a spin of more than 180 degrees would go backwards.
    /// </summary>
    private (Pose From, Pose To, float Progress) FindNearestPoses(float stepProgress)
    {
        var (from, to) = (previousPose!, lastPose!);
        var firstFrame = previousClip.Time * JointClip.FramesPerSecond;
        var lastFrame = lastClip.Time * JointClip.FramesPerSecond;
        if (lastClip.Clip is not { } clip || clip != previousClip.Clip || lastFrame <= firstFrame) return (from, to, stepProgress);
        passedFrames ??= (new Pose(model!.Skeleton!), new Pose(model!.Skeleton!));
        var drawnFrame = float.Lerp(firstFrame, lastFrame, stepProgress);
        var startFrame = MathF.Floor(drawnFrame);
        var endFrame = startFrame + 1;
        if (startFrame > firstFrame) from = ReadFrame(passedFrames.Value.From, startFrame);
        else startFrame = firstFrame;
        if (endFrame < lastFrame) to = ReadFrame(passedFrames.Value.To, endFrame);
        else endFrame = lastFrame;
        return (from, to, endFrame > startFrame ? (drawnFrame - startFrame) / (endFrame - startFrame) : 1);

        Pose ReadFrame(Pose pose, float frame)
        {
            pose.CopyFrom(lastPose!);
            clip.Read(frame / JointClip.FramesPerSecond, pose.Rotations, pose.Positions);
            return pose;
        }
    }

    /// <summary>
    /// Interpolates the matrices element by element. This is much faster, but would squeeze a figure in a quick spin to a line.
    /// </summary>
    private void InterpolateMatrices(float progress)
    {
        var from = AsVectors(previousSkin);
        var to = AsVectors(skinMatrices);
        var interpolated = AsVectors(interpolatedSkin);
        var progressVector = Vector256.Create(progress);
        for (var i = 0; i < interpolated.Length; i++) interpolated[i] = from[i] + (to[i] - from[i]) * progressVector;

        static Span<Vector256<float>> AsVectors(Matrix4x4[] matrices) => MemoryMarshal.Cast<Matrix4x4, Vector256<float>>(matrices.AsSpan());
    }
}
