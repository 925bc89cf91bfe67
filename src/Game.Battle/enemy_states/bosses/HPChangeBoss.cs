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
        target.ChoseNextAttack();
        target.ChoseNextSkill();
        AfterHpChange();
    }

    protected virtual void StateEnter() { }
    protected virtual void StateUpdate(in StateInfo state) { }
    protected virtual void AfterHpChange() => Go(Enemy.StateType.Move);

    protected override void Left() => PutAway(skill);
    protected override void Exit() => PutAway(skill);
}
