namespace Game.Battle;

/// <summary>The boss in the sky: it takes the taps for a while, then falls.</summary>
public sealed class QTEBoss : EnemyBehaviour
{
    public string downEffect = "";
    public float qteTm = 10;
    /// <summary>Animation progress at which the fall begins.</summary>
    public float downPercent = 0.7f;

    private float endQteTm;
    private bool isDown;

    protected override Enemy.StateType OwnState => Enemy.StateType.QTE;

    protected override void Enter(in StateInfo state)
    {
        if (!state.IsName("QTE.Start")) return;
        endQteTm = Time.Now + qteTm;
        isDown = false;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.IsName("QTE.Start"))
        {
            // A hit or a change of heroes at the same moment may have kept the hero out of the scene, which needs both.
            if (Battle is { } battle && Hero is { CtlPlayer: true, StateType: not PlayerStateType.QTE } hero && hero.GetCanBeInterrupt())
            {
                hero.JoinQte(battle);
            }
            return;
        }
        if (state.IsName("QTE.End"))
        {
            Fall(state);
        }
        else if (Time.Now >= endQteTm)
        {
            endQteTm = float.PositiveInfinity;
            ReportStep(BossQTEStep.End);
        }
        else if (!state.IsName("QTE.Mid0") && state.NormalisedTime >= 1)
        {
            target.animator.Play("QTE.Mid0");
        }
    }

    private void Fall(in StateInfo state)
    {
        if (state.HasJustReached(downPercent, ref isDown)) ReportStep(BossQTEStep.BossDown);
        if (state.NormalisedTime < 1 || !target.IsGround) return;
        DataManager.Instance.fightPool.Spawn(downEffect, target.Transform.Position);
        EnterState(target.curHp > 0 ? Enemy.StateType.WakeUp : Enemy.StateType.Dead);
    }

    private void ReportStep(BossQTEStep step) => UGameEventDispatcher.dispatcherEvent(this, new BossQTEEvent(step));
}
