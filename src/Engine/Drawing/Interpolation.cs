using System.Numerics;

namespace Engine;

/// <summary>An object's place relative to its parent before the last step in which it changed, and its place in the drawn frame.</summary>
internal sealed class Interpolation
{
    public Vector3 Position, Scale;
    public Quaternion Rotation;
    /// <summary>The step that changed the place.</summary>
    public int Step = -1;
    /// <summary>How far the object had moved in the step before.</summary>
    public float PreviousStepDistance;

    /// <summary>The drawn frame for which <see cref="DrawnToWorld"/> was computed: its step and its share.</summary>
    public (int Step, float Share) DrawnFrame = (-1, 0);
    public Matrix4x4 DrawnToWorld;
}
