namespace Game.Battle;

/// <summary>Dies. Whoever is in the air comes down first.</summary>
public class DeadNormalEnemy : EnemyBehaviour
{
    /// <summary>So much of his fall is seen in the air; the rest is how he lands.</summary>
    private const float InAir = 0.08f;
    /// <summary>Below him there may be nothing.</summary>
    private const float FallsAtMost = 2;
    /// <summary>Struck again as he falls, he doesn't cry anew.</summary>
    private const float CriesOnceIn = 3;

    /// <summary>Goes before the monster's own.</summary>
    public SoundClip? deadAC;

    private bool isShowEffect;
    private bool isFalling;
    private float landsBy;
    private float criesFrom;

    protected override Enemy.StateType Own => Enemy.StateType.Dead;

    protected override void Enter(in StateInfo state)
    {
        (isShowEffect, isFalling, landsBy) = (false, state.IsName("DeadInAir"), Time.Now + FallsAtMost);
        // Flyers too.
        if (isFalling) target.IsGravity = true;
        if (Time.Now >= criesFrom) SoundManager.self?.SetCrowdAC(deadAC ?? target.deadAC);
        criesFrom = Time.Now + CriesOnceIn;
        StateEnter();
    }

    protected override void Run(in StateInfo state)
    {
        if (isFalling) Fall(state);
        StateUpdate();
        if (isShowEffect || state.NormalisedTime < 1) return;
        isShowEffect = true;
        target.SetDeadEffect();
    }

    /// <summary>A late blow may take him out of his fall, in which the pose stands still.</summary>
    protected override void Exit() => target.animator.speed = 1;

    protected virtual void StateEnter() { }
    protected virtual void StateUpdate() { }

    private void Fall(in StateInfo state)
    {
        isFalling = Time.Now < landsBy && (!target.IsGround || target.curSpeedY > 0);
        if (isFalling) target.DoForceMove();
        target.animator.speed = isFalling && state.NormalisedTime >= InAir ? 0 : 1;
    }
}
