namespace Game.Battle;

/// <summary>He shows that from now on he is serious.</summary>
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

    /// <summary>Beaten out of it, he is in his second phase all the same.</summary>
    private void BreakOff()
    {
        if (IsOver(skill)) return;
        PutAway(skill);
        ((Boss)target).ShowEffectHpChange();
        ChooseAnew();
    }

    private void ChooseAnew()
    {
        target.ChoseNextAttack();
        target.ChoseNextSkill();
    }
}
