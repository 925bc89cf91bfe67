using System.Numerics;

namespace Engine;

/// <summary>
/// The transform in the drawn frame, interpolated between two steps. Each object is interpolated relative to its parent, so that it stays
/// attached to it.
/// </summary>
public partial class Transform
{
    /// <summary>How far an object of the world, or a part of a screen, may move in one step before it counts as a jump.</summary>
    private const float MaxWorldStepDistance = 1;
    private const float MaxScreenStepDistance = 6;
    /// <summary>
    /// The dot product of two rotations that are 80 degrees apart. An object that turns further in one step, such as a fighter who turns
    /// round, is not seen turning.
    /// </summary>
    private const float MinRotationDot = 0.766f;

    /// <summary>Follows a joint of a figure also between two steps.</summary>
    internal JointMount? Mount;
    private Interpolation? interpolation;
    /// <summary>The last step in which the object, or one above it, moved.</summary>
    private int lastMovedStep = -1;
    /// <summary>The last step in which the object was shown or got another parent.</summary>
    private int lastRestartStep = -1;

    /// <summary>Whether the drawn frame shows the object on its way between two steps.</summary>
    public bool IsMoving => lastMovedStep == DrawWorld.LastStep && DrawWorld.StepProgress < 1;

    /// <summary>The matrix from the object to the world in the drawn frame.</summary>
    public Matrix4x4 DrawnToWorld
    {
        get
        {
            if (!IsMoving) return ToWorld;
            if (interpolation == null) return Interpolate();
            var frame = (DrawWorld.LastStep, DrawWorld.StepProgress);
            if (interpolation.DrawnFrame != frame)
            {
                interpolation.DrawnToWorld = Interpolate();
                interpolation.DrawnFrame = frame;
            }
            return interpolation.DrawnToWorld;
        }
    }

    /// <summary>The rotation in the drawn frame.</summary>
    public Quaternion DrawnRotation
    {
        get
        {
            var rotation = Rotation;
            if (!IsMoving) return rotation;
            var matrix = DrawnToWorld;
            var scale = WorldScale;
            matrix.X = NormalizeAxis(matrix.X, scale.X);
            matrix.Y = NormalizeAxis(matrix.Y, scale.Y);
            matrix.Z = NormalizeAxis(matrix.Z, scale.Z);
            var interpolatedRotation = Quaternion.CreateFromRotationMatrix(matrix);
            // Keep the exact value of a rotation that doesn't change: a fighter who faces the camera is mirrored or not by its last digits.
            return MathF.Abs(Quaternion.Dot(interpolatedRotation, rotation)) > 0.999999f ? rotation : interpolatedRotation;

            static Vector4 NormalizeAxis(Vector4 row, float scale) => row / MathF.CopySign(MathF.Max(row.Length(), 1e-9f), scale);
        }
    }

    /// <summary>Called when the object is shown or gets another parent, so that it isn't drawn moving from its old position.</summary>
    internal void RestartInterpolation() => lastRestartStep = DrawWorld.NextStep;

    /// <summary>Called before the position, rotation or scale changes: records what they were after the last step.</summary>
    private protected void RecordPose()
    {
        if (!DrawWorld.Interpolates || interpolation?.Step == DrawWorld.NextStep || !Object.ActiveInTree) return;
        interpolation ??= new Interpolation();
        interpolation.PreviousStepDistance = interpolation.Step == DrawWorld.LastStep ? Vector3.Distance(interpolation.Position, localPosition) : 0;
        interpolation.Position = localPosition;
        interpolation.Rotation = localRotation;
        interpolation.Scale = localScale;
        interpolation.Step = DrawWorld.NextStep;
    }

    private Matrix4x4 Interpolate()
    {
        if (Mount?.DrawnToWorld is { } jointMatrix) return jointMatrix;
        var localMatrix = interpolation?.Step == DrawWorld.LastStep && lastRestartStep != DrawWorld.LastStep && !HasJumped(interpolation)
            ? InterpolateFrom(interpolation, DrawWorld.StepProgress)
            : CreateLocalMatrix(localPosition, localRotation, localScale);
        return parent == null ? localMatrix : localMatrix * parent.DrawnToWorld;
    }

    private Matrix4x4 InterpolateFrom(Interpolation previous, float progress)
    {
        var canInterpolateRotation = MathF.Abs(Quaternion.Dot(previous.Rotation, localRotation)) >= MinRotationDot;
        // An object that is being mirrored would be squeezed to a line on its way.
        var canInterpolateScale = Vector3.Min(previous.Scale * localScale, Vector3.Zero) == Vector3.Zero;
        return CreateLocalMatrix(
            Vector3.Lerp(previous.Position, localPosition, progress),
            canInterpolateRotation ? Quaternion.Lerp(previous.Rotation, localRotation, progress) : localRotation,
            canInterpolateScale ? Vector3.Lerp(previous.Scale, localScale, progress) : localScale);
    }

    /// <summary>An object that moves much further than in the step before has jumped to another position.</summary>
    private bool HasJumped(Interpolation previous)
    {
        var movement = localPosition - previous.Position;
        var distance = movement.Length();
        var worldDistance = parent == null ? distance : Vector3.TransformNormal(movement, parent.ToWorld).Length();
        var maxStepDistance = IsInUI ? MaxScreenStepDistance : MaxWorldStepDistance;
        // The distance beyond three times that of the step before, in world units. Both sides are multiplied by "distance", which may be 0.
        return worldDistance * (distance - previous.PreviousStepDistance * 3) > maxStepDistance * distance;
    }
}
