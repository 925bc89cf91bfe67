namespace Game.Battle;

/// <summary>The boss is hit in the air.</summary>
public sealed class SkyHurtZorKelb : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.SkyHurt;

    protected override void Enter(in StateInfo state)
    {
        Battle?.SetAddCombo();
        target.SetHurtAC();
        target.curDrag = target.drag;
    }

    protected override void UpdateState(in StateInfo state)
    {
        target.DoForceMove();
        // A boss that carries loot stays there until all of it has been dropped.
        if (state.NormalisedTime < 1 || target.isDead) return;
        if (target.curHp <= 0) target.SetDeadEffect();
        else EnterState(Enemy.StateType.Fly);
    }
}
