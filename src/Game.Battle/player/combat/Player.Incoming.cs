namespace Game.Battle;

/// <summary>What hits do to a hero.</summary>
public sealed partial class Player
{
    private const float TutorialHealthFraction = 0.8f;

    /// <summary>In the very first battle a hero who has lost a fifth of his life blocks every hit, so that the battle can't be lost.</summary>
    private bool IsTutorialProtected => DataManager.Instance.IsNewPlayer && curHp > 0 && curHp <= TutorialHealthFraction * HP;

    public SceneObject? shieldObj;

    public int hurtNum { get; private set; }
    public float shieldHP { get; private set; }

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam)
    {
        if (attackParam == null || AbsoluteInvincible(attackParam)) return;
        // These checks also handle the hits that they stop: a throw without damage, a shield, a dodge, a reflection.
        if (ForceHurt(attackParam)) return;
        if (CheckShield(attackParam)) return;
        if (!GetIsCanReceive(attackParam)) return;
        if (CheckDodge()) return;
        if (!CheckAttacker(attacker, attackParam)) return;
        SetHurtEffect(attackParam);
        var isBlocked = IsTutorialProtected;
        SetRealHurt(attackParam, attacker);
        if (!isBlocked)
        {
            SetHurtNum(attackParam);
        }
        else if (GameControl.Instance is { } battle)
        {
            HitSounds.PlayBlock(attackParam);
            Miss.Show(battle.enemyDefense, this);
        }
        CheckReboundHurt(attacker, attackParam, runeBuff.GetValueOrDefault((int)AttrEnum.荆棘));
        if (CheckDead() || !GetIsCanShowHurt(attackParam) || IceHurt(attackParam) || immuneHurt) return;
        if (stateType == PlayerStateType.Skill && CurSkillSlot is { isCanBeBreak: false }) return;
        SetDebuff(attackParam);
        if (baChiJing is { IsReflecting: true } || IsStunned || HasDebuff(AttackBuff.符文冰冻)) return;
        if (attackParam.hurtType == HurtType.None) return;
        var previousHurtType = CurHurtType;
        CurHurtType = attackParam.hurtType;
        if (stateType == PlayerStateType.Floating && DataManager.Instance.GetIsPVP)
        {
            curFloatingValue += attackParam.weights;
            SetAnimation(PlayerStateType.Floating);
        }
        else if (CheckCanBeHurt(attackParam) && roleBaseType != RoleBaseType.Pet && attacker is not Player { IsPet: true })
        {
            SetAnimation(PlayerStateType.Hurt);
        }
        else
        {
            // A light hit must not make a hero on the ground stand up.
            CurHurtType = previousHurtType;
            return;
        }
        AddForce(attackParam.force);
    }

    public bool AbsoluteInvincible(AttackParam attackParam) => stateType is PlayerStateType.ChangePlayer or PlayerStateType.SkillForKO;

    /// <summary>Handles a hit that throws the hero but costs no life.</summary>
    public bool ForceHurt(AttackParam attackParam)
    {
        if (!attackParam.forceHurt || CheckDead()) return false;
        CurHurtType = attackParam.hurtType;
        if (roleBaseType == RoleBaseType.Pet) return true;
        SetAnimation(PlayerStateType.Hurt);
        AddForce(attackParam.force);
        return true;
    }

    public bool CheckShield(AttackParam attackParam) => jfhd?.ReduceHP(attackParam.damage) ?? false;

    public bool GetIsCanReceive(AttackParam attackParam)
    {
        if (beDead() || GameControl.Instance?.CurGameState is GameState.Win or GameState.Fail) return false;
        // The battle is already won; only the loot is still flying.
        if (EnemyDropManager.Intance is { dropState: DropState.缓速 }) return false;
        if (isExplosiveGas || isInvincibleInQTE || curFloatingValue >= maxFloatingValue) return false;
        // The strongest skill can't be interrupted.
        if (stateType == PlayerStateType.Skill && CurSkill == skills.Length - 1) return false;
        return stateType is not (PlayerStateType.Dead or PlayerStateType.Relive or PlayerStateType.ComeIn or PlayerStateType.Laser
            or PlayerStateType.BackJump or PlayerStateType.RushAttack or PlayerStateType.QTE or PlayerStateType.WakeUp or PlayerStateType.Win
            or PlayerStateType.ClimbWall or PlayerStateType.SkillForKO or PlayerStateType.ClampForShow);
    }

    public bool CheckDodge()
    {
        if (!BeDodgeAttack()) return false;
        if (GameControl.Instance is { } battle) Miss.Show(battle.playerDodge, this);
        return true;
    }

    public bool BeDodgeAttack()
    {
        if (dodgeRate == 0 || HasDebuff(AttackBuff.冰冻) || HasDebuff(AttackBuff.眩晕) || DataManager.Instance.GetIsPVP) return false;
        return Dice.Int(1, 100) <= (dodgeRate + GetCapsuleLinkAttr(DerectAttrEnum.闪避值)) * 100;
    }

    /// <summary>Returns false if the hit is reflected to the attacker.</summary>
    public bool CheckAttacker(RoleBase? attacker, AttackParam attackParam)
    {
        if (DataManager.Instance.gameMode == GameMode.PVP)
        {
            var damagePercent = attackParam.damage / HP * 100;
            AddGas(gasAddWithHurt * damagePercent);
            attacker?.AddGas(gasAddWithAttack * damagePercent);
        }
        if (attacker is Sorvida) UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.SorvidaHurtPlayer));
        if (baChiJing is not { IsReflecting: true }) return true;
        // Two mirrors must not reflect a hit forever.
        if (!attackParam.isReflected) attacker?.ReceiveAttack(this, new AttackParam { damage = attackParam.damage, isReflected = true });
        return false;
    }

    public override void SetHurtEffect(AttackParam attackParam)
    {
        if (DataManager.Instance.gameMode == GameMode.PVP) base.SetHurtEffect(attackParam);
    }

    public void SetRealHurt(AttackParam attackParam, RoleBase? attacker)
    {
        var factor = 1 + totalAddSelfDamage + (RuneRow(AttackBuff.符文狂怒)?.hurtIncrese ?? 0);
        factor += WeaknessBonus(attackParam.isElement);
        for (var i = 0; i < attackParam.runeBuff.Count; i++)
        {
            factor += DebuffRow.RuneOf((int)attackParam.runeBuff[i], attackParam.runeBuffLevel.ElementAtOrDefault(i))?.damageIncrese ?? 0;
        }
        hurtNum = (int)(factor * attackParam.damage);
        ChangeCurHp(-(hurtNum + attackParam.AdditionalDamage), isAssign: false);
        CheckHDYX();
        var attackGain = oriAttackVal * hpToAttackValPercent * (hurtNum / HP);
        attackVal += attackGain;
        cardProgress.attackFromHurts += attackGain;
    }

    public void SetHurtNum(AttackParam attackParam)
    {
        if (DataManager.Instance.gameMode == GameMode.PVP)
        {
            DamageNumbers.ShowHit(this, attackParam, hurtNum);
            return;
        }
        DamageNumbers.ShowHurt(this, hurtNum);
        if (checkNum) normalVal += hurtNum;
    }

    /// <summary>The thorns rune returns a share of the damage.</summary>
    public void CheckReboundHurt(RoleBase? attacker, AttackParam attackParam, float value)
    {
        if (value == 0 || attackParam.isReflected || DataManager.Instance.gameMode == GameMode.PVP) return;
        attacker?.ReceiveAttack(null, new AttackParam { damage = hurtNum * value, isReflected = true });
    }

    /// <summary>Returns whether the hero has no life left. If so, he falls.</summary>
    public bool CheckDead()
    {
        if (curHp > 0) return false;
        foreach (var kind in curDebuff.Keys.Where(IsCausedByHit).ToArray()) RemoveBuff(kind);
        SetAnimation(PlayerStateType.Dead);
        return true;
    }

    public bool beDead() => curHp <= 0 || stateType == PlayerStateType.WillDead;

    public bool GetIsCanShowHurt(AttackParam attackParam)
        => stateType is not (PlayerStateType.WindIdle or PlayerStateType.WindMiddle or PlayerStateType.WindRun or PlayerStateType.SkillForKO
            or PlayerStateType.BeStampede or PlayerStateType.TailWind or PlayerStateType.Boxing or PlayerStateType.ClampForShow
            or PlayerStateType.ClampForPlier);

    public bool IceHurt(AttackParam attackParam)
    {
        if (!HasDebuff(AttackBuff.冰冻)) return false;
        AddForce(attackParam.force);
        return true;
    }

    public bool CheckCanBeHurt(AttackParam attackParam)
    {
        if (tyrantsState is TyrantsState.霸体 or TyrantsState.伪霸体) return false;
        if (DataManager.Instance.GetIsPVP || attackParam.setPlayerHurt) return true;
        return CurHurtType switch
        {
            HurtType.Hurt1 => stateType is not (PlayerStateType.Attack or PlayerStateType.Hurt),
            // A hero on the ground isn't thrown down again by the same kind of hit.
            HurtType.Hurt2 => stateType != PlayerStateType.Hurt || !animaInfo.IsName("Hurt1"),
            HurtType.Hurt3 => stateType != PlayerStateType.Hurt || !animaInfo.IsName("Hurt2"),
            _ => true,
        };
    }

    public override void ChangeCurHp(float changeVal, bool isAssign)
    {
        // Assigning always works, so that a revived hero gets his life. Healing doesn't
        // help a fallen hero, or he would rest on the bench as if he were alive.
        if (!isAssign && (IsTutorialProtected || (changeVal > 0 && curHp <= 0))) return;
        if (changeVal < 0 && !isAssign)
        {
            if (shieldHP + changeVal > 0)
            {
                shieldHP += changeVal;
                return;
            }
            if (shieldHP > 0)
            {
                changeVal += shieldHP;
                shieldHP = 0;
                shieldObj?.Hide();
            }
        }
        base.ChangeCurHp(changeVal, isAssign);
        if (changeVal > 0 && !isAssign) DamageNumbers.ShowHeal(this, changeVal);
        if (IsPet) return;
        UGameEventDispatcher.dispatcherEvent(this, new PlayerHpChange((int)curHp, (int)HP, roleBaseType == RoleBaseType.Player));
    }

    /// <summary>Revives the hero, with everything as at the start of the battle.</summary>
    public void SetRelive()
    {
        if (GameControl.Instance is { } battle)
        {
            ReturnToMiddleLane();
            SetAnimation(PlayerStateType.Relive);
            InitValue();
            InitData();
            RemoveBuff(AttackBuff.冰冻);
            RemoveBuff(AttackBuff.中毒);
            RemoveAllRuneBuff();
            RemoveRuneDebuff();
            RemoveAllCapsuleAttr();
            curDebuff.Clear();
            listDebuff.Clear();
            foreach (var slot in skills)
            {
                if (slot.MidSkill != null) slot.MidSkill.cdTm = 0;
            }
            // The revival of an ally neither undoes the player's defeat nor changes his result.
            if (!IsUser) return;
            CommonMgr.mInstance.HUD?.RemoveAllCapsuleAttr();
            battle.CurGameState = GameState.Runing;
        }
        LevelGoalManager.Instance!.gameResultData.hpHave = 1;
    }
}
