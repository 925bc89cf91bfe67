using System.Numerics;

namespace Game;

/// <summary>Thrown into the air: it rises, hangs for a moment, and falls ever faster.</summary>
public class FloatingNormalEnemy : ThrownBehaviour
{
    private const float StrongForce = 5;

    public enum DownState
    {
        None = 0, KeepSmall = 1, ChangeGravity = 2, KeepLarge = 3, Bounce = 4,
    }

    public float gRateSmall = 0.3f;
    public float gRateLarge = 2;
    public float delayTm = 0.2f;
    public float changeTm = 0.4f;

    private DownState curDownState;
    private float keepGravityTm;
    private float changeSpeed;

    protected override Enemy.StateType Own => Enemy.StateType.Floating;

    protected override void Enter(in StateInfo state)
    {
        Battle?.SetAddCombo();
        target.SetHurtAC();
        target.curGravity = target.gravity * 0.5f;
        changeSpeed = (gRateLarge - gRateSmall) / changeTm;
        curDownState = DownState.None;
        target.curDrag = MathF.Abs(target.curSpeedZ) >= StrongForce ? target.drag : 0;
    }

    protected override void Run(in StateInfo state)
    {
        CheckDownState();
        if (curDownState != DownState.Bounce && Rebound()) curDownState = DownState.Bounce;
        if (target.IsGround && target.curDrag != target.drag)
        {
            target.curDrag = target.drag;
            target.AddForce(Vector3.Zero);
        }
        target.DoForceMove();
        if (state.NormalisedTime >= 1) AfterHurt();
    }

    protected override void Exit() => (target.curGravity, target.curDrag) = (target.gravity, target.drag);

    public void CheckDownState()
    {
        switch (curDownState)
        {
            case DownState.None when target.curSpeedY <= 0:
                target.curGravity = target.gravity * gRateSmall;
                keepGravityTm = Time.Now + delayTm;
                curDownState = DownState.KeepSmall;
                break;
            case DownState.KeepSmall when Time.Now >= keepGravityTm:
                curDownState = DownState.ChangeGravity;
                break;
            case DownState.ChangeGravity when target.curGravity <= target.gravity * gRateLarge:
                target.curGravity += target.gravity * changeSpeed * Time.Step;
                break;
            case DownState.ChangeGravity:
                target.curGravity = target.gravity * gRateLarge;
                curDownState = DownState.KeepLarge;
                break;
        }
    }

    protected virtual void AfterHurt()
    {
        if (!target.IsGround) return;
        target.curFloatingValue = 0;
        if (target.curHp <= 0) target.SetDeadEffect();
        else Go(Enemy.StateType.WakeUp);
    }
}
