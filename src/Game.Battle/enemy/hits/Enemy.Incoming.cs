using System.Numerics;

namespace Game.Battle;

/// <summary>Hits on a monster, step by step. Subclasses replace single steps.</summary>
public abstract partial class Enemy
{
    /// <summary>A waiting monster that is this far from the middle lane can't be hit.</summary>
    private const float MaxLaneOffset = 5;

    public int hurtNum { get; set; }
    public bool isDefense { get; set; }
    /// <summary>Whether walls throw the monster back after the last hit.</summary>
    public bool isBoundced { get; set; }
    public Vector3 boundForce { get; set; }

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam)
    {
        if (attackParam == null || ForceHurt(attackParam)) return;
        if (GetIsHurtSpecial(attackParam))
        {
            HurtSpecial(attackParam);
            return;
        }
        if (!GetIsCanReceive(attackParam)) return;
        CheckAttacker(attacker, attackParam);
        if (!AttackToSet(attackParam)) return;
        SetKilledByKo(attackParam);
        SetHurtEffect(attackParam);
        SetRealHurt(attackParam, attacker);
        SetHurtNum(attackParam);
        GetDefense(attackParam);
        ReduceTyrants(attackParam);
        if (!GetIsCanShowHurt(attackParam)) return;
        SetDebuff(attackParam);
        if (GetIsCanFlash(hurtNum)) Flash();
        if (!GetIsCanShowBloodAndAnimation()) return;
        ShowBlood();
        if (isSetDizziness || IceHurt(attackParam)) return;
        SetBoundce(attackParam);
        if (GetIsCanSetHurtAnimation(attackParam)) ReactToHit(attackParam);
    }

    /// <summary>Handles a hit that throws the monster and does nothing else.</summary>
    public bool ForceHurt(AttackParam attackParam)
    {
        if (!attackParam.forceHurt) return false;
        CurHurtType = attackParam.hurtType;
        ChangeState(StateType.Hurt);
        AddForce(attackParam.force);
        return true;
    }

    /// <summary>Whether <see cref="HurtSpecial"/> handles the hit instead of the usual steps, because a shield absorbs it.</summary>
    public virtual bool GetIsHurtSpecial(AttackParam attackParam) => false;
    public virtual void HurtSpecial(AttackParam attackParam) { }
    /// <summary>For monsters that throw back whoever attacks them.</summary>
    public virtual void CheckAttacker(RoleBase? attacker, AttackParam attackParam) { }
    /// <summary>The last step before the damage. Returns false if the monster evades the hit.</summary>
    public virtual bool AttackToSet(AttackParam attackParam) => true;
    /// <summary>Later hits on a falling monster don't take away the reward of the finisher.</summary>
    public void SetKilledByKo(AttackParam attackParam) => isKilledByKo = attackParam.isAddHp || (isNoHp && isKilledByKo);

    public virtual bool GetIsCanReceive(AttackParam attackParam) => CanBeHit();

    /// <summary>Whether the monster was juggled for too long: it can't be hit in the air, and gets up as soon as it lands.</summary>
    internal bool IsJuggledOut => curFloatingValue >= maxFloatingValue;

    /// <summary>The conditions that apply to every monster.</summary>
    protected bool CanBeHit()
    {
        if (!isBorned || isDead || isGuiding || waveIndex >= 0 || IsCorpse) return false;
        if (curStateType is StateType.Defense or StateType.MoveBorn || animaInfo.IsName("BloodReturn.Pre")) return false;
        var isWaiting = curStateType == StateType.ComeIdle;
        if (isWaiting && GameControl.Instance?.MiddleLaneX is { } laneX && MathF.Abs(laneX - Transform.Position.X) > MaxLaneOffset) return false;
        return !IsJuggledOut || isGround;
    }

    /// <summary>Draws whether the monster blocks the hit. This happens after the damage, so a blocked hit still costs life.</summary>
    public virtual void GetDefense(AttackParam attackParam)
    {
        isDefense = false;
        if (attackParam.isPercentDamage || curHp <= 0 || IsHealing) return;
        isDefense = Dice.Fraction() < defenseRate && !attackParam.isSkill && isGround && !IsFrozenOrStunned;
    }

    /// <summary>Returns the part of the monster at which the attacker should aim.</summary>
    public virtual RoleBase GetTargetPart(RoleBase attacker) => this;

    public virtual void SetBoundce(AttackParam attackParam)
    {
        isBoundced = attackParam.isbounded;
        boundForce = attackParam.boundForce;
    }

    public virtual bool GetIsCanFlash(int hurtNum) => hurtNum >= 1 && !IsFrozen && !isDefense;

    public virtual bool GetIsCanShowBloodAndAnimation() => !isAdsorptionState;

    /// <summary>A frozen monster is only pushed.</summary>
    public bool IceHurt(AttackParam attackParam)
    {
        if (!IsFrozen) return false;
        AddForce(attackParam.force);
        return true;
    }

    /// <summary>Strong monsters finish attacks, skills and getting up before they react to hits.</summary>
    public virtual bool GetIsCanSetHurtAnimation(AttackParam attackParam)
    {
        var isStrong = category is EnemyCategory.Elite or EnemyCategory.SuperElite;
        var isBusy = curStateType is StateType.Attack or StateType.Skill or StateType.WakeUp;
        return curHp <= 0 || !isStrong || !isBusy;
    }

    public virtual void SetDefenseAnimation()
    {
        if (GameControl.Instance is { } battle) Miss.Show(battle.enemyDefense, this);
        ChangeState(StateType.Defense);
    }

    /// <summary>Chooses the reaction to a hit. Armour suppresses it, and leaves a third of the push.</summary>
    public virtual void GetHurtAnimation(AttackParam attackParam)
    {
        CurHurtType = HurtType.None;
        if (attackParam.hurtType == HurtType.None) return;
        if (IsHealing)
        {
            if (attackParam.hurtType is HurtType.Hurt2 or HurtType.Hurt3) CurHurtType = attackParam.hurtType;
        }
        else if (IsArmoured)
        {
            AddForce(new Vector3(0, 0, attackParam.force.Z / 3));
        }
        else
        {
            CurHurtType = attackParam.hurtType;
        }
    }

    public virtual void SetHurtAnimation(AttackParam attackParam)
    {
        ChangeState(StateType.Hurt);
        AddForce(attackParam.force);
    }

    public override bool GetCanBeHurt(bool hurtFloating) => hurtFloating == (curStateType == StateType.Floating);

    public virtual bool GetIsCanFloating() => true;

    private void ReactToHit(AttackParam attackParam)
    {
        if (isDefense)
        {
            HitSounds.PlayBlock(attackParam);
            SetDefenseAnimation();
            return;
        }
        if (curStateType == StateType.Floating)
        {
            if (HasDebuff(AttackBuff.符文冰冻)) return;
            curFloatingValue += attackParam.weights;
            // Only here: the hit that threw the monster up has already played this sound.
            SetHurtAC();
            ChangeState(StateType.Floating);
            AddForce(attackParam.force);
            return;
        }
        GetHurtAnimation(attackParam);
        if (CurHurtType == HurtType.None || !HurtRemoveDizziness()) return;
        SetHurtAnimation(attackParam);
    }

    /// <summary>A strong hit ends a normal stun, and a deadly one ends any. Returns whether the monster may react now.</summary>
    private bool HurtRemoveDizziness()
    {
        if (curHp <= 0)
        {
            isNormalDizzinessOver = false;
            RemoveBuff(AttackBuff.符文眩晕);
        }
        if (curHp <= 0 || CurHurtType != HurtType.Hurt1) RemoveBuff(AttackBuff.眩晕);
        return !isNormalDizzinessOver && !IsFrozenOrStunned;
    }
}
