namespace Game.Battle;

/// <summary>The boss changes to its second phase.</summary>
public class HPChangeBoss : EnemyBehaviour
{
    private NormalSkill? skill;

    protected override Enemy.StateType OwnState => Enemy.StateType.HPChange;

    protected override void Enter(in StateInfo state)
    {
        skill = ((Boss)target).hpChangeSkill;
        skill?.Object.Show();
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.BossHpDiffPercent));
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        StateUpdate(state);
        if (!IsOver(skill, state)) return;
        ChooseNextAttacks();
        AfterHpChange();
    }

    protected virtual void StateEnter() { }
    protected virtual void StateUpdate(in StateInfo state) { }
    protected virtual void AfterHpChange() => EnterState(Enemy.StateType.Move);

    protected override void UpdateOutsideState() => CompleteIfInterrupted();
    protected override void Exit() => CompleteIfInterrupted();

    /// <summary>Even if a hit interrupts this state, the boss is in its second phase.</summary>
    private void CompleteIfInterrupted()
    {
        if (IsOver(skill)) return;
        CancelAttack(skill);
        ((Boss)target).ShowEffectHpChange();
        ChooseNextAttacks();
    }

    private void ChooseNextAttacks()
    {
        target.ChoseNextAttack();
        target.ChoseNextSkill();
    }
}
