using System.Numerics;

namespace Engine;

/// <summary>Small endless movement of scenery: boats that rock, wheels that turn.</summary>
public sealed class PieceMotion : Component
{
    /// <summary>How far it swings along each axis of the world, and how long a full swing takes.</summary>
    public Vector3 sway;
    public float seconds = 1;
    /// <summary>A point of the axle in the object's own space; it runs along the object's z.</summary>
    public Vector3 axle;
    /// <summary>Degrees a second about the axle.</summary>
    public float speed;

    private Vector3 restPosition;
    private Quaternion restRotation;

    protected internal override void OnStarted() => (restPosition, restRotation) = (Transform.LocalPosition, Transform.LocalRotation);

    protected internal override void Update()
    {
        var position = restPosition;
        if (speed != 0)
        {
            var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Time.Now * speed * EulerAngles.DegToRad);
            Transform.LocalRotation = restRotation * rotation;
            position += Vector3.Transform((axle - Vector3.Transform(axle, rotation)) * Transform.LocalScale, restRotation);
        }
        // The position shifts the phase, so that neighbours don't swing in unison.
        if (sway != Vector3.Zero) position += sway * MathF.Sin(Time.Now / seconds * MathF.Tau + restPosition.Z);
        Transform.LocalPosition = position;
    }
}
