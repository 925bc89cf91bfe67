using System.Numerics;

namespace Game.Battle;

/// <summary>A turning point on the path of a bouncing object, which may be faster or slower on each leg.</summary>
public sealed class BounceNode : Component
{
    /// <summary>Share of the speed at the end of the last leg; at the first node the speed itself.</summary>
    public float speedPercent = 1;
    public float addSpeed = 1;

    public float initSpeed { get; private set; }
    public float endSpeed { get; private set; }
    public float useTm { get; private set; }
    public Vector3 initPos { get; private set; }
    public Quaternion dir { get; private set; } = Quaternion.Identity;

    public void SetPos() => initPos = Transform.Position;

    public void Calculate(BounceNode? previous, BounceNode next)
    {
        initSpeed = previous == null ? speedPercent : previous.endSpeed * speedPercent;
        var toNext = next.initPos - initPos;
        endSpeed = MathF.Sqrt(Math.Max(initSpeed * initSpeed + 2 * toNext.Length() * addSpeed, 0));
        useTm = (endSpeed - initSpeed) / addSpeed;
        if (toNext != Vector3.Zero) dir = EulerAngles.RotationToward(toNext, Vector3.UnitY);
    }
}
