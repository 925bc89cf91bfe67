namespace Game.Battle;

/// <summary>
/// The work of one of a hero's actions, on the animator's states that play it. It acts only while the hero is in that action: he may have
/// been taken out of it while the old animation still plays.
/// </summary>
public abstract class PlayerBehaviour : StateBehaviour
{
    protected Player target = null!;

    protected abstract PlayerStateType Own { get; }

    protected static GameControl? Battle => GameControl.Instance;

    protected virtual void Enter(Animator animator, in StateInfo state) { }
    protected virtual void Run(Animator animator, in StateInfo state) { }
    protected virtual void Exit(Animator animator, in StateInfo state) { }
    /// <summary>Each frame in which the animation plays on though he does something else already.</summary>
    protected virtual void Left(Animator animator) { }

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        target ??= animator.GetInParents<Player>(true)!;
        if (target != null) Enter(animator, state);
    }

    protected override void OnUpdate(Animator animator, StateInfo state, int layer)
    {
        if (target == null) return;
        if (target.StateType == Own) Run(animator, state);
        else Left(animator);
    }

    protected override void OnExit(Animator animator, StateInfo state, int layer)
    {
        if (target != null) Exit(animator, state);
    }

    protected void Go(PlayerStateType next) => target.SetAnimation(next);
    protected static void Play(SoundClip? clip) => SoundManager.self?.SetBlowAC(clip);
    /// <summary>For what ends on a chord that has to fit the music.</summary>
    protected static void PlayInTune(SoundClip? clip) => SoundManager.self?.SetEffectAC(clip);
    protected void Send(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(this, evt);
    protected void SendAsHero(string tag) => UGameEventDispatcher.dispatcherEvent(target, new UGameEvent(tag));
}
