namespace Game.Battle;

/// <summary>The hero falls until he reaches the ground.</summary>
public sealed class AnimatorPlayerJumpFly : PlayerBehaviour
{
    /// <summary>Factor on gravity over the seconds since the fall began.</summary>
    public Curve PlayerGravityCureDown = new(new CurveKey(0, 1));
    public SoundClip? DropGroundAudio;

    private float startCureTm;

    protected override PlayerStateType OwnState => PlayerStateType.JumpFly;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        startCureTm = Time.Now;
        target.curGravity = target.gravity;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        target.curGravity = PlayerGravityCureDown.Evaluate(Time.Now - startCureTm) * target.gravity;
        if (!target.IsGround) return;
        EnterState(PlayerStateType.Move);
        target.SetDodgeActionEnd();
        PlaySound(DropGroundAudio);
    }

    protected override void Exit(Animator animator, in StateInfo state) => target.curGravity = target.gravity;
}
