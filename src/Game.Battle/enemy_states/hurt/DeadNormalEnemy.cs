namespace Game.Battle;

/// <summary>The death of a monster. One that is in the air falls first.</summary>
public class DeadNormalEnemy : EnemyBehaviour
{
    /// <summary>Share of the death animation that plays in the air. The rest shows the landing.</summary>
    private const float AirborneProgress = 0.08f;
    /// <summary>Maximum seconds of the fall, because there may be no ground below.</summary>
    private const float MaxFallSeconds = 2;
    /// <summary>Seconds before the death sound may play again, since another hit can restart this state.</summary>
    private const float SoundInterval = 3;

    /// <summary>Replaces the monster's own death sound.</summary>
    public SoundClip? deadAC;

    private bool isShowEffect;
    private bool isFalling;
    private float fallEndTime;
    private float nextSoundTime;

    protected override Enemy.StateType OwnState => Enemy.StateType.Dead;

    protected override void Enter(in StateInfo state)
    {
        isShowEffect = false;
        isFalling = state.IsName("DeadInAir");
        fallEndTime = Time.Now + MaxFallSeconds;
        // Includes flying monsters.
        if (isFalling) target.IsGravity = true;
        if (Time.Now >= nextSoundTime) SoundManager.self?.PlayDeathCry(deadAC ?? target.deadAC);
        nextSoundTime = Time.Now + SoundInterval;
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (isFalling) Fall(state);
        StateUpdate();
        if (isShowEffect || state.NormalisedTime < 1) return;
        isShowEffect = true;
        target.SetDeadEffect();
    }

    /// <summary>A late hit may interrupt the fall, during which the animation is paused.</summary>
    protected override void Exit() => target.animator.speed = 1;

    protected virtual void StateEnter() { }
    protected virtual void StateUpdate() { }

    private void Fall(in StateInfo state)
    {
        isFalling = Time.Now < fallEndTime && (!target.IsGround || target.curSpeedY > 0);
        if (isFalling) target.DoForceMove();
        target.animator.speed = isFalling && state.NormalisedTime >= AirborneProgress ? 0 : 1;
    }
}
