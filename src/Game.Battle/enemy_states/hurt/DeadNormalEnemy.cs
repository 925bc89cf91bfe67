namespace Game;

/// <summary>Dies.</summary>
public class DeadNormalEnemy : EnemyBehaviour
{
    /// <summary>Goes before the monster's own.</summary>
    public SoundClip? deadAC;

    private bool isShowEffect;

    protected override Enemy.StateType Own => Enemy.StateType.Dead;

    protected override void Enter(in StateInfo state)
    {
        isShowEffect = false;
        Play(deadAC ?? target.deadAC);
        StateEnter();
    }

    protected override void Run(in StateInfo state)
    {
        StateUpdate();
        if (isShowEffect || state.NormalisedTime < 1) return;
        isShowEffect = true;
        target.SetDeadEffect();
    }

    protected virtual void StateEnter() { }
    protected virtual void StateUpdate() { }
}
