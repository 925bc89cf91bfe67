using System.Numerics;

namespace Game.Battle;

/// <summary>Standing, walking and running. Every other action leads back here.</summary>
public sealed class AnimatorPlayerMove : PlayerBehaviour
{
    private const float EdgeRayLength = 0.2f;

    public SoundClip? RunAudio;
    public SoundClip? WalkAudio;
    public SoundClip? WindRunAudio;
    /// <summary>Seconds of running before the first step is heard.</summary>
    public float startPlayTm = 1;

    private float beginMoveTm;
    private float audioContinueTm;
    private float tempAudioContinueTm;

    protected override PlayerStateType OwnState => PlayerStateType.Move;

    private float StandSpeed => target.moveMode != PlayerMoveMode.WindRun || target.GetIsDownWind() ? 1 : -1;

    private SoundClip? StepSound => target.moveMode switch
    {
        PlayerMoveMode.WindRun => WindRunAudio,
        PlayerMoveMode.WalkMode => WalkAudio,
        _ => RunAudio,
    };

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.IsGravity = true;
        target.curMoveState = MoveState.Idle;
        animator.SetFloat("WalkSpeed", StandSpeed);
        Battle?.SetBlock(false);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (target.roleBaseType == RoleBaseType.Pet && Battle is { isSpringPath: true, curPlayer: { } owner })
        {
            target.moveMode = PlayerMoveMode.RunMode;
            target.isRun = true;
            target.IsGround = true;
            target.curMoveState = MoveState.Run;
            target.Transform.LookAt(owner.Transform.Position);
        }
        var isTilted = target.curGroundBoard is { isTilt: true };
        if (target.isRun && target.IsGround)
        {
            UpdateRunning(animator);
        }
        else if (target.isRun && isTilted)
        {
            return;
        }
        else if (target.curMoveState != MoveState.Idle)
        {
            animator.SetFloat("WalkSpeed", StandSpeed);
            target.curMoveState = MoveState.Idle;
        }
        if (!isTilted && !target.IsGround && !CheckFrontGround())
        {
            target.CurSpeedZ = 0;
            target.IsGravity = true;
            if (target.IsUser && CameraManager.Instance is { } camera) camera.NeedMoveY = false;
            EnterState(PlayerStateType.JumpFly);
        }
        if (target.beDead()) EnterState(PlayerStateType.Dead);
    }

    protected override void Exit(Animator animator, in StateInfo state) => Battle?.SetBlock(true);

    /// <summary>Whether there is ground below the front edge of the hero's feet.</summary>
    public bool CheckFrontGround()
    {
        var offset = target.IsLookRight ? target.characterControllerRadius : -target.characterControllerRadius;
        var rayStart = target.groundPoint.Position + new Vector3(0, 0, offset);
        return Contacts.Ray(rayStart, -Vector3.UnitY, out _, EdgeRayLength, ConstData.GroundLayerMask | ConstData.ShieldLayerMask);
    }

    private void UpdateRunning(Animator animator)
    {
        if (target.curMoveState != MoveState.Run)
        {
            beginMoveTm = Time.Now;
            tempAudioContinueTm = 0;
            animator.SetFloat("WalkSpeed", target.moveMode switch
            {
                PlayerMoveMode.WindRun => target.GetIsDownWind() ? 2 : -2,
                PlayerMoveMode.WalkMode => 0,
                _ => 2,
            });
            audioContinueTm = StepSound?.Length ?? 0;
            target.curMoveState = MoveState.Run;
            return;
        }
        if (Time.Now < beginMoveTm + startPlayTm || audioContinueTm <= 0) return;
        if (tempAudioContinueTm > 0)
        {
            tempAudioContinueTm -= Time.Step;
            return;
        }
        PlaySound(StepSound);
        tempAudioContinueTm = audioContinueTm;
    }
}
