namespace Game.Battle;

/// <summary>Shot down.</summary>
public sealed class HurtDownZorKelb : EnemyBehaviour
{
    /// <summary>The moment at which it begins to fall.</summary>
    public float downTm = 0.3f;

    protected override Enemy.StateType Own => Enemy.StateType.HurtDown;

    protected override void Enter(in StateInfo state)
    {
        ((ZorKelb)target).BeginGround();
        target.LookTarget();
    }

    protected override void Run(in StateInfo state)
    {
        if (!target.IsGravity && state.NormalisedTime >= downTm)
        {
            target.IsGravity = true;
            target.ChoseNextAttack();
            target.ChoseNextSkill();
        }
        if (target.IsGravity && target.IsGround) Go(target.curHp > 0 ? Enemy.StateType.DownDizziness : Enemy.StateType.Dead);
    }
}
