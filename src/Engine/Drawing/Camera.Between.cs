using System.Numerics;

namespace Engine;

/// <summary>Interpolates the camera between two steps. Jumps are not interpolated.</summary>
public sealed partial class Camera
{
    /// <summary>A camera that moves further than this in one step, and much further than in the step before, has jumped.</summary>
    private const float MaxStepDistance = 0.6f;
    /// <summary>The dot product of two rotations that are 15 degrees apart. A larger rotation in one step counts as a jump.</summary>
    private const float MinRotationDot = 0.9914f;

    private CameraPose currentPose;
    private CameraPose previousPose;
    private float lastStepDistance;
    private bool hasRecordedPose;
    private bool isMoving;

    /// <summary>The camera's position, rotation and field of view in the drawn frame.</summary>
    public CameraPose DrawnPose
    {
        get
        {
            var pose = new CameraPose(Transform.Position, Transform.Rotation, fieldOfView);
            return isMoving && DrawWorld.StepProgress < 1 ? CameraPose.Lerp(previousPose, pose, DrawWorld.StepProgress) : pose;
        }
    }

    /// <summary>The projection matrix: x and y from -1 to 1, depth from 0 to 1.</summary>
    public Matrix4x4 ProjectionOf(float fieldOfView)
    {
        if (orthographic) return Matrix4x4.CreateOrthographicLeftHanded(orthographicSize * 2 * Aspect, orthographicSize * 2, near, far);
        var angle = Math.Clamp(fieldOfView, 1, 179) * EulerAngles.DegToRad;
        return Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(angle, Aspect, MathF.Max(near, 0.001f), far);
    }

    internal void RecordStep()
    {
        previousPose = currentPose;
        currentPose = new CameraPose(Transform.Position, Transform.Rotation, fieldOfView);
        // A camera that has just been shown comes from nowhere, so its next step may be a jump.
        var distance = hasRecordedPose ? Vector3.Distance(previousPose.Position, currentPose.Position) : 0;
        var isNear = distance <= MaxStepDistance + lastStepDistance * 3
            && MathF.Abs(Quaternion.Dot(previousPose.Rotation, currentPose.Rotation)) >= MinRotationDot;
        isMoving = hasRecordedPose && previousPose != currentPose && isNear;
        lastStepDistance = distance;
        hasRecordedPose = true;
    }
}
