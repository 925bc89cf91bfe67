using System.Numerics;

namespace Game.Battle;

/// <summary>The monster reacts to a hit.</summary>
public class HurtNormalEnemy : ThrownBehaviour
{
    private static readonly AttackBuff[] Runes = [AttackBuff.符文爆破, AttackBuff.符文冰冻, AttackBuff.符文眩晕, AttackBuff.符文中毒, AttackBuff.符文灼烧];

    private bool isBoundced;
    private bool bounding;

    protected override Enemy.StateType OwnState => Enemy.StateType.Hurt;

    protected override void Enter(in StateInfo state)
    {
        isBoundced = false;
        bounding = false;
        StateEnter();
        Battle?.SetAddCombo();
        target.SetHurtAC();
        target.curDrag = target.drag;
    }

    protected override void UpdateState(in StateInfo state)
    {
        target.DoForceMove();
        if (!isBoundced && TryRebound())
        {
            isBoundced = true;
            bounding = true;
        }
        if (target.CurHurtType == HurtType.Hurt2 && target.GetIsCanFloating())
        {
            EnterState(Enemy.StateType.Floating);
            return;
        }
        if (bounding && target.IsGround)
        {
            bounding = false;
            target.curDrag = target.drag;
            target.AddForce(Vector3.Zero);
        }
        // A monster that carries loot stays there until all of it has been dropped.
        if (state.NormalisedTime >= 1 && !target.isDead) AfterHurt();
    }

    protected virtual void StateEnter() => target.LookTarget();

    protected virtual void AfterHurt()
    {
        if (!target.IsGround) return;
        target.AddForce(Vector3.Zero);
        if (target.CurHurtType == HurtType.Hurt1)
        {
            if (target.curHp > 0) target.SetBack();
            else EnterState(Enemy.StateType.Dead);
            return;
        }
        if (target.curHp > 0)
        {
            EnterState(Enemy.StateType.WakeUp);
            return;
        }
        target.SetDeadEffect();
        foreach (var rune in Runes) target.RemoveBuff(rune);
    }
}
