namespace Game.Battle;

/// <summary>What debuffs do to a hero.</summary>
public sealed partial class Player
{
    public void SetDebuff(AttackParam attackParam)
    {
        var kind = attackParam.attackbuff;
        if (kind is AttackBuff.None or AttackBuff.符文狂怒 or AttackBuff.符文战意) return;
        if (immuneBuff || HasDebuff(kind) || IsFrozenOrStunned) return;
        if (CreateDebuff(kind, attackParam.buffLevel, attackParam.attackVal) is not { } debuff) return;
        debuff.effectObj = ShowBuffEffect(kind);
        curDebuff.Add(kind, debuff);
        RebuildDebuffList();
        if (IsStun(kind)) SetAnimation(PlayerStateType.Stun);
        if (IsFreeze(kind)) SetFrozen(true);
    }

    public override void SetBuffDamage(AttackBuff kind)
    {
        if (curDebuff.GetValueOrDefault(kind) is not { } debuff || Time.Now < debuff.reducingTm + debuff.interval) return;
        debuff.reducingTm = Time.Now;
        ReceiveAttack(null, new AttackParam { damage = debuff.reducingValue });
        if (kind is not (AttackBuff.爆破 or AttackBuff.符文爆破)) return;
        var center = Transform.Position + (moveControl?.center ?? default);
        DataManager.Instance.fightPool.Spawn(BaoPoEffect, center);
    }

    public override void SetHideBuff(AttackBuff kind)
    {
        if (!curDebuff.Remove(kind, out var debuff)) return;
        if (debuff.effectObj.Exists()) ResourcePool.SetRecycleOrDestroy(debuff.effectObj.Object);
        if (IsStun(kind) && stateType == PlayerStateType.Stun) SetAnimation(PlayerStateType.Move);
        if (IsFreeze(kind)) SetFrozen(false);
    }

    /// <summary>Ends debuffs, rune states and links, and undoes their effects: otherwise a frozen hero who leaves would return frozen.</summary>
    public void EndLastingEffects()
    {
        foreach (var kind in curDebuff.Keys.ToArray()) SetHideBuff(kind);
        listDebuff.Clear();
        RemoveRuneDebuff();
        RemoveAllCapsuleAttr();
    }

    private void SetFrozen(bool isFrozen)
    {
        ShowSkin(isFrozen: isFrozen);
        curDrag = drag * (isFrozen ? 2 : 1);
        curGravity = gravity * (isFrozen ? 2 : 1);
        SetAnimationSpeed(1);
        GameControl.Instance?.SetEnemyIgnoreCd(isFrozen);
        if (isFrozen)
        {
            isRun = false;
            curSpeedZ = 0;
            ClearInputBuffer();
        }
        // A freeze ends attacks, or their hitboxes would go on striking.
        var isAttacking = stateType is PlayerStateType.Attack or PlayerStateType.JumpAttack or PlayerStateType.Skill;
        // A companion that has to leave doesn't stay after it has thawed.
        var canMoveAgain = curHp > 0 && stateType != PlayerStateType.Dead;
        if (isFrozen ? isAttacking : canMoveAgain) SetAnimation(PlayerStateType.Move);
    }

    /// <summary>Sets the speed of the animation. That of a frozen hero stands still until he thaws.</summary>
    internal void SetAnimationSpeed(float speed) => animator.speed = IsFrozen ? 0 : speed;
}
