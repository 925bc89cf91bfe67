namespace Game.Battle;

/// <summary>The hero's first jump up to its top, and the second one from there.</summary>
public sealed class AnimatorPlayerJumpUp : PlayerBehaviour
{
    public JumpUpParam[] jumpUpParams = [];
    /// <summary>Seconds for which the second jump floats.</summary>
    public float jump1FlyTm;

    private JumpUpParam? curJumpUpParam;
    private float startCureTm;
    private float curjump1FlyTm;
    private bool isSendEvent;

    protected override PlayerStateType OwnState => PlayerStateType.JumpUp;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        curJumpUpParam = jumpUpParams.ElementAtOrDefault(target.JumpCount - 1);
        if (curJumpUpParam == null) return;
        target.IsGround = false;
        target.CurSpeedY = curJumpUpParam.jumpSpeed;
        target.jumpMoveZ = target.IsLookRight ? curJumpUpParam.jumpHorizontalSpeed : -curJumpUpParam.jumpHorizontalSpeed;
        if (target.JumpCount == 2) target.IsGravity = false;
        else if (target.IsUser && CameraManager.Instance is { } camera) camera.NeedMoveY = false;
        curjump1FlyTm = 0;
        startCureTm = Time.Now;
        isSendEvent = false;
        target.curGravity = target.gravity;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (curJumpUpParam == null)
        {
            EnterState(PlayerStateType.JumpFly);
            return;
        }
        var reportProgress = target.ReportsPvp && !isSendEvent ? target.pvpBrain?.PressEndProgress : null;
        if (reportProgress != null && state.NormalisedTime >= reportProgress)
        {
            isSendEvent = true;
            SendAsHero(EventTags.PVPPlayerStartJump);
        }
        if (target.JumpCount == 2 && !target.IsGravity)
        {
            curjump1FlyTm += Time.Step;
            if (curjump1FlyTm >= jump1FlyTm)
            {
                target.jumpMoveZ = 0;
                target.IsGravity = true;
            }
        }
        else if (target.CurSpeedY <= 0 && target.JumpCount == 1 && target.isNextJump)
        {
            target.JumpCount = 2;
            target.isNextJump = false;
            EnterState(PlayerStateType.JumpUp);
            return;
        }
        else if (target.CurSpeedY <= 0 && target.IsGravity)
        {
            target.isNextJump = false;
            EnterState(PlayerStateType.JumpFly);
            return;
        }
        target.curGravity = curJumpUpParam.PlayerGravityCureUp.Evaluate(Time.Now - startCureTm) * target.gravity;
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        target.jumpMoveZ = 0;
        target.curGravity = target.gravity;
    }
}
