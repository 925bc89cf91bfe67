namespace Game.Battle;

/// <summary>The boss changes to its second phase.</summary>
public class HPChangeBoss : EnemyBehaviour
{
    private NormalSkill? skill;

    protected override Enemy.StateType Own => Enemy.StateType.HPChange;

    protected override void Enter(in StateInfo state)
    {
        skill = ((Boss)target).hpChangeSkill;
        skill?.Object.Show();
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.BossHpDiffPercent));
        StateEnter();
    }

    protected override void Run(in StateInfo state)
    {
        StateUpdate(state);
        if (skill != null ? !IsOver(skill) : state.NormalisedTime < 1) return;
        ChooseAnew();
        AfterHpChange();
    }

    protected virtual void StateEnter() { }
    protected virtual void StateUpdate(in StateInfo state) { }
    protected virtual void AfterHpChange() => Go(Enemy.StateType.Move);

    protected override void Left() => BreakOff();
    protected override void Exit() => BreakOff();

    /// <summary>Even if a hit interrupts this state, the boss is in its second phase.</summary>
    private void BreakOff()
    {
        if (IsOver(skill)) return;
        CancelAttack(skill);
        ((Boss)target).ShowEffectHpChange();
        ChooseAnew();
    }

    private void ChooseAnew()
    {
        target.ChoseNextAttack();
        target.ChoseNextSkill();
    }
}
