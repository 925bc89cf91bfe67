namespace Game.Battle;

/// <summary>Phases in the fall of a thrown fighter.</summary>
public enum DownState
{
    None = 0, KeepSmall = 1, ChangeGravity = 2, KeepLarge = 3, Bounce = 4,
}

/// <summary>Gravity of a fighter thrown into the air: he hangs at the top for a moment, then falls ever faster.</summary>
public sealed class LaunchGravity
{
    /// <summary>Share of the fighter's gravity that applies while he rises.</summary>
    public const float RiseGravityFactor = 0.5f;
    private const float MinForceForDrag = 5;

    // Shares of the fighter's gravity, and seconds.
    public float gRateSmall = 0.3f;
    public float gRateLarge = 2;
    public float delayTm = 0.2f;
    public float changeTm = 0.4f;

    private float keepGravityTm;

    public DownState curDownState { get; private set; }

    public void Begin(RoleBase fighter)
    {
        fighter.curGravity = fighter.gravity * RiseGravityFactor;
        curDownState = DownState.None;
    }

    /// <summary>After rebounding, the fighter keeps his current gravity.</summary>
    public void Bounce() => curDownState = DownState.Bounce;

    /// <summary>Air drag applies only to strong pushes.</summary>
    public static float DragOf(float force, float drag) => MathF.Abs(force) >= MinForceForDrag ? drag : 0;

    public void CheckDownState(RoleBase fighter, float speedY)
    {
        switch (curDownState)
        {
            case DownState.None when speedY <= 0:
                fighter.curGravity = fighter.gravity * gRateSmall;
                keepGravityTm = Time.Now + delayTm;
                curDownState = DownState.KeepSmall;
                break;
            case DownState.KeepSmall when Time.Now >= keepGravityTm:
                curDownState = DownState.ChangeGravity;
                break;
            case DownState.ChangeGravity when fighter.curGravity <= fighter.gravity * gRateLarge:
                fighter.curGravity += fighter.gravity * (gRateLarge - gRateSmall) / changeTm * Time.Step;
                break;
            case DownState.ChangeGravity:
                fighter.curGravity = fighter.gravity * gRateLarge;
                curDownState = DownState.KeepLarge;
                break;
        }
    }
}
