namespace Game.Battle;

/// <summary>
/// Does the work of one state of a hero, on the animator's states that play it. It acts only while
/// the hero is in that state, because he may have left it while the old animation still plays.
/// </summary>
public abstract class PlayerBehaviour : StateBehaviour
{
    protected Player target = null!;

    protected abstract PlayerStateType OwnState { get; }

    protected static GameControl? Battle => GameControl.Instance;

    protected virtual void Enter(Animator animator, in StateInfo state) { }
    protected virtual void UpdateState(Animator animator, in StateInfo state) { }
    protected virtual void Exit(Animator animator, in StateInfo state) { }
    /// <summary>Called in each frame in which the animation still plays although the hero has left the state.</summary>
    protected virtual void UpdateOutsideState(Animator animator) { }

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        target ??= animator.GetInParents<Player>(true)!;
        if (target != null) Enter(animator, state);
    }

    protected override void OnUpdate(Animator animator, StateInfo state, int layer)
    {
        if (target == null) return;
        if (target.StateType == OwnState) UpdateState(animator, state);
        else UpdateOutsideState(animator);
    }

    protected override void OnExit(Animator animator, StateInfo state, int layer)
    {
        if (target != null) Exit(animator, state);
    }

    protected void EnterState(PlayerStateType nextState) => target.SetAnimation(nextState);
    protected static void PlaySound(SoundClip? clip) => SoundManager.self?.PlayHit(clip);
    /// <summary>Played without a change of pitch, for sounds that have to fit the music.</summary>
    protected static void PlayAtFixedPitch(SoundClip? clip) => SoundManager.self?.SetEffectAC(clip);
    protected void Send(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(this, evt);
    protected void SendAsHero(string tag) => UGameEventDispatcher.dispatcherEvent(target, new UGameEvent(tag));

    /// <summary>Turns a hero who faces a boss beside the road back along the lane, or his attacks would miss.</summary>
    protected void FaceAlongLane()
    {
        if (MathF.Abs(target.Transform.Forward.X) > 0.5f) target.ChangeRotation(isRight: true);
    }
}
