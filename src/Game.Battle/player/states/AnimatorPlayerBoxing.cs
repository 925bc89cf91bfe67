using System.Numerics;

namespace Game.Battle;

/// <summary>A boxer holds the hero in front of his fist: the hero escapes in time, or is punched across the street.</summary>
public sealed class AnimatorPlayerBoxing : GrabBehaviour
{
    /// <summary>Distance at which the hero is held in front of the boxer.</summary>
    public float targetZWithBrakmorEX = 1;
    public float moveTm = 0.1f;
    /// <summary>Force of the punch in the hero's local space, and the animation progress at which it lands.</summary>
    public Vector3 forceForFail;
    public float setForcePercent;

    private float endMoveTm;
    private float speed;
    private bool isSetForce;
    private bool endWait;

    protected override PlayerStateType OwnState => PlayerStateType.Boxing;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (!state.IsName("Boxing.Wait") || target.boxing?.GetEnemy is not { } boxer) return;
        endWait = false;
        isSetForce = false;
        target.ChangeRotation(!boxer.IsLookRight);
        var holdPosition = boxer.Transform.TransformPoint(new Vector3(0, 0, targetZWithBrakmorEX));
        speed = MathF.Abs(target.Transform.Position.Z - holdPosition.Z) / moveTm;
        endMoveTm = Time.Now + moveTm;
        BeginGrab(Enemy.StopReason.布拉克莫拳击, hidesShadow: true);
        UGameEventDispatcher.addListener(EventTags.EndPunch, EndWait);
        // If the hero is hidden while he is held, he never leaves this state.
        target.RunOnNextDisable(StopListening);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.IsName("Boxing.Wait"))
        {
            if (Time.Now < endMoveTm) target.MoveOnly(new Vector3(0, 0, -speed));
            // If the boxer is gone, the hero is released without a punch.
            if (endWait) animator.Play(target.isBreakAway ? "Boxing.Stop" : "Boxing.Over");
            else if (target.boxing?.GetEnemy is not { } boxer || !boxer.Exists() || HasLetGo(boxer)) animator.Play("Boxing.Stop");
            return;
        }
        if (state.IsName("Boxing.Over"))
        {
            if (state.HasJustReached(setForcePercent, ref isSetForce)) target.AddForce(target.Transform.TransformDirection(forceForFail));
            if (isSetForce) target.DoForceMove();
        }
        if (state.NormalisedTime >= 1 && target.IsGround) EndGrab();
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        base.Exit(animator, state);
        if (target.StateType != OwnState) StopListening();
    }

    public void EndWait(object? sender, UGameEvent evt) => endWait = true;

    private void StopListening() => UGameEventDispatcher.removeListener(EventTags.EndPunch, EndWait);
}
