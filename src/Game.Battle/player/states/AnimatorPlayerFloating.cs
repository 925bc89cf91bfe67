using System.Numerics;

namespace Game;

/// <summary>Thrown into the air, where he hangs for a moment and then falls ever faster.</summary>
public sealed class AnimatorPlayerFloating : PlayerBehaviour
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
    private float changeSpeed;
    private float keepGravityTm;

    protected override PlayerStateType Own => PlayerStateType.Floating;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (target.roleBaseType == RoleBaseType.PVPPlayer) Battle?.SetAddCombo();
        target.curGravity = target.gravity * 0.5f;
        changeSpeed = (gRateLarge - gRateSmall) / changeTm;
        curDownState = DownState.None;
        target.CurDrag = MathF.Abs(target.curForceZ) >= StrongForce ? target.drag : 0;
    }

    protected override void Run(Animator animator, in StateInfo state)
    {
        CheckDownState();
        if (target.IsGround && target.CurDrag != target.drag)
        {
            target.CurDrag = target.drag;
            target.AddForce(Vector3.Zero);
        }
        target.DoForceMove();
        if (state.NormalisedTime < 1 || !target.IsGround) return;
        target.curFloatingValue = 0;
        AnimatorPlayerHurt.GetUp(target);
    }

    protected override void Exit(Animator animator, in StateInfo state) => (target.curGravity, target.CurDrag) = (target.gravity, target.drag);

    public void CheckDownState()
    {
        switch (curDownState)
        {
            case DownState.None when target.CurSpeedY <= 0:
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
}
