namespace Game.Battle;

/// <summary>Values of the first or the second jump.</summary>
public sealed class JumpUpParam
{
    /// <summary>Vertical speed at the take-off. The height grows with its square.</summary>
    public float jumpSpeed;
    public float jumpHorizontalSpeed;
    /// <summary>Factor on gravity over the seconds since the take-off.</summary>
    public Curve PlayerGravityCureUp = new(new CurveKey(0, 1));
}
