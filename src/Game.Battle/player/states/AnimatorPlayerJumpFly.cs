namespace Game.Battle;

/// <summary>The hero falls until he reaches the ground.</summary>
public sealed class AnimatorPlayerJumpFly : PlayerBehaviour
{
    /// <summary>Factor on gravity over the seconds since the fall began.</summary>
    public Curve PlayerGravityCureDown = new(new CurveKey(0, 1));
    public SoundClip? DropGroundAudio;

    private float startCureTm;

    protected override PlayerStateType Own => PlayerStateType.JumpFly;

    protected override void Enter(Animator animator, in StateInfo state) => (startCureTm, target.curGravity) = (Time.Now, target.gravity);

    protected override void Run(Animator animator, in StateInfo state)
    {
        target.curGravity = PlayerGravityCureDown.Evaluate(Time.Now - startCureTm) * target.gravity;
        if (!target.IsGround) return;
        Go(PlayerStateType.Move);
        target.SetDodgeActionEnd();
        Play(DropGroundAudio);
    }

    protected override void Exit(Animator animator, in StateInfo state) => target.curGravity = target.gravity;
}
