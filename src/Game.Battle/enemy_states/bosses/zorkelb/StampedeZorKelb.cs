using System.Numerics;

namespace Game.Battle;

/// <summary>A boss holds the hero and hurts him all the while. The hero's own state decides when the struggle is over.</summary>
public class StampedeZorKelb : EnemyBehaviour
{
    public AnimaPoint damage = new();
    public float attackCD = 1;
    /// <summary>A pooled template, shown below the boss again and again.</summary>
    public string effectName = "";

    private AttackParam? attackParam;
    private float nextAttackTm;
    private float showEffectTm;
    private SceneObject? effectObj;

    protected override Enemy.StateType OwnState => Enemy.StateType.Stampede;

    protected override void Enter(in StateInfo state)
    {
        attackParam = Hero == null ? null : target.AnimaPoint2AttackParam(damage, Hero);
        nextAttackTm = Time.Now + attackCD;
        showEffectTm = 0;
        if (effectName != "")
        {
            var ground = RoleBase.GetPoint(target.Transform.Position);
            var pool = DataManager.Instance.fightPool;
            effectObj = pool.Spawn(effectName, ground, Quaternion.Identity, parentTF: null, isAutoShow: false, isAdd: false)?.Object;
        }
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (Time.Now >= showEffectTm)
        {
            showEffectTm = Time.Now + state.Length;
            effectObj?.Show();
        }
        if (Time.Now > nextAttackTm)
        {
            nextAttackTm = Time.Now + attackCD;
            Hero?.ReceiveAttack(target, attackParam);
        }
        if (state.NormalisedTime >= 1) ReleaseHero();
    }

    protected override void Exit()
    {
        effectObj?.Hide();
        effectObj = null;
    }

    protected virtual void StateEnter() { }

    /// <summary>From here on the boss can be hit again.</summary>
    protected virtual void ReleaseHero()
    {
        if (target is ZorKelb boss) boss.IsStampede = false;
    }
}
