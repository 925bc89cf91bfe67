namespace Game.Battle;

/// <summary>Hit in the air.</summary>
public sealed class SkyHurtZorKelb : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.SkyHurt;

    protected override void Enter(in StateInfo state)
    {
        Battle?.SetAddCombo();
        target.SetHurtAC();
        target.curDrag = target.drag;
    }

    protected override void Run(in StateInfo state)
    {
        target.DoForceMove();
        // Who carries the drops hangs there until all have been thrown.
        if (state.NormalisedTime < 1 || target.isDead) return;
        if (target.curHp <= 0) target.SetDeadEffect();
        else Go(Enemy.StateType.Fly);
    }
}
