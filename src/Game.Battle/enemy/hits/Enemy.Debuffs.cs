namespace Game.Battle;

/// <summary>What debuffs do to a monster.</summary>
public abstract partial class Enemy
{
    /// <summary>Whether the last hit stunned the monster.</summary>
    public bool isSetDizziness { get; set; }
    /// <summary>Whether the monster is in a stun that ends with an animation of its own.</summary>
    public bool isNormalDizzinessOver { get; set; }

    public virtual void SetDebuff(AttackParam attackParam)
    {
        var kind = attackParam.attackbuff;
        isSetDizziness = false;
        if (IsHealing || kind is AttackBuff.None or AttackBuff.符文狂怒 or AttackBuff.符文战意) return;
        if (isDead || curHp <= 0 || HasDebuff(kind)) return;
        if (IsArmoured && immuneBuff && (IsStun(kind) || IsFreeze(kind))) return;
        if (CreateDebuff(kind, attackParam.buffLevel, attackParam.attackVal) is not { } debuff) return;
        if (IsStun(kind))
        {
            isSetDizziness = true;
            isNormalDizzinessOver = true;
            ChangeState(StateType.Dizziness);
        }
        if (IsFreeze(kind))
        {
            if (curStateType != StateType.Idle) ChangeState(StateType.Idle);
            SetFrozen(true);
        }
        debuff.effectObj = ShowBuffEffect(kind);
        curDebuff.Add(kind, debuff);
        RebuildDebuffList();
    }

    /// <summary>Stuns the monster through its own action, even if its armour makes it immune.</summary>
    internal void StunItself()
    {
        var wasImmune = immuneBuff;
        immuneBuff = false;
        SetDebuff(new AttackParam { attackbuff = AttackBuff.眩晕 });
        immuneBuff = wasImmune;
        if (curStateType != StateType.Dizziness) ChangeState(curHp > 0 ? StateType.Move : StateType.Dead);
    }

    public override void SetBuffDamage(AttackBuff kind)
    {
        // A monster that has died takes no further damage from debuffs.
        if (isNoHp || curDebuff.GetValueOrDefault(kind) is not { } debuff) return;
        if (Time.Now < debuff.reducingTm + debuff.interval) return;
        debuff.reducingTm = Time.Now;
        LoseHp(debuff.reducingValue);
        DamageNumbers.ShowBuff(this, kind, debuff.reducingValue);
        if (kind is AttackBuff.爆破 or AttackBuff.符文爆破)
        {
            DataManager.Instance.fightPool.Spawn(BaoPoEffect, Transform.Position + characterControllerCenter);
        }
        if (curHp > 0) return;
        // Its death counts, whether or not it can be hit at the moment.
        ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1 });
        ReportDeath();
    }

    public override void SetHideBuff(AttackBuff kind)
    {
        if (!curDebuff.Remove(kind, out var debuff)) return;
        if (debuff.effectObj.Exists()) ResourcePool.SetRecycleOrDestroy(debuff.effectObj.Object);
        SetTyrantsState(TyrantsState.无霸体);
        // The life bar must not show an armour that is gone.
        if (curHp > 0 && !isDead && curShieldValue != 0) CurShieldValue = 0;
        // A monster held by two such debuffs is free when both have ended.
        if (IsStun(kind) && isNormalDizzinessOver && !IsStunned)
        {
            isNormalDizzinessOver = false;
            ChangeState(StateType.DizzinessOver);
        }
        if (!IsFreeze(kind) || IsFrozen) return;
        SetFrozen(false);
        if (curHp <= 0) ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1 });
    }

    private void SetFrozen(bool isFrozen)
    {
        ShowSkin(isFrozen: isFrozen);
        curDrag = isFrozen ? drag * 2 : drag;
        curGravity = isFrozen ? gravity * 2 : gravity;
        animator.speed = isFrozen ? 0 : 1;
    }

    /// <summary>Ends all debuffs, including runes, or they would continue when the monster is reused.</summary>
    private void EndDebuffs()
    {
        isNormalDizzinessOver = false;
        foreach (var kind in curDebuff.Keys.ToArray()) SetHideBuff(kind);
        listDebuff.Clear();
    }
}
