using System.Numerics;

namespace Engine;

/// <summary>
/// An object's local position, scale and rotation before the last step in which any of them changed, and its matrix in the drawn frame.
/// </summary>
internal sealed class Interpolation
{
    public Vector3 Position, Scale;
    public Quaternion Rotation;
    /// <summary>The step that changed them.</summary>
    public int Step = -1;
    /// <summary>How far the object had moved in the step before.</summary>
    public float PreviousStepDistance;

    /// <summary>The drawn frame for which <see cref="DrawnToWorld"/> was computed: its step, and the progress towards it.</summary>
    public (int Step, float Progress) DrawnFrame = (-1, 0);
    public Matrix4x4 DrawnToWorld;
}
