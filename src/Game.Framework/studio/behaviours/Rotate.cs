using System.Numerics;

namespace Game.Framework;

/// <summary>Rotates around the vertical axis.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    private Vector3 angle;

    protected override void OnStarted() => angle = Transform.Angles;

    protected override void Update()
    {
        angle.Y += DegreesPerSecond * Time.Step;
        Transform.Angles = angle;
    }
}
