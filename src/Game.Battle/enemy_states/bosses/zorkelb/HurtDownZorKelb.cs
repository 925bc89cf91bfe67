namespace Game.Battle;

/// <summary>The boss is shot down.</summary>
public sealed class HurtDownZorKelb : EnemyBehaviour
{
    /// <summary>Animation progress at which the boss begins to fall.</summary>
    public float downTm = 0.3f;

    protected override Enemy.StateType OwnState => Enemy.StateType.HurtDown;

    protected override void Enter(in StateInfo state)
    {
        ((ZorKelb)target).BeginGroundPhase();
        target.LookTarget();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (!target.IsGravity && state.NormalisedTime >= downTm)
        {
            target.IsGravity = true;
            target.ChoseNextAttack();
            target.ChoseNextSkill();
        }
        if (target.IsGravity && target.IsGround) EnterState(target.curHp > 0 ? Enemy.StateType.DownDizziness : Enemy.StateType.Dead);
    }
}
