using System.Numerics;

namespace Game.Battle;

/// <summary>Hits that a hero deals.</summary>
public sealed partial class Player
{
    private const int RuneElementCount = 3;
    private const float JuggleHitInterval = 0.25f;
    /// <summary>Hits that lift faster than this throw the target instead of juggling it.</summary>
    private const float MaxJuggleSpeed = 4;

    public ElementConfig[] elementConfigs = [];
    /// <summary>Maximum number of additional elements in one hit.</summary>
    public int maxAdditionCount = 2;

    private readonly List<int> getDirectRune = [];
    private readonly List<int> getRune = [];

    /// <summary>Chance to stun that capsule links provide.</summary>
    public float CapsuleDizziness
    {
        get
        {
            var sum = 0f;
            if (capsuleAttrList == null) return sum;
            foreach (var link in capsuleAttrList) sum += link.attrAdd[AttrEnum.眩晕][isPercent: false];
            return sum;
        }
    }

    /// <summary>The hero's own element, which his skills use. It is listed after those of the runes.</summary>
    public ElementTypeShow OwnElement => elementConfigs.Length > RuneElementCount ? elementConfigs[RuneElementCount].element : ElementTypeShow.无;

    public float GetAttackVal() => attackVal;
    public float GetAttrVal(AttrEnum attrEnum) => attrDic.GetValueOrDefault(attrEnum);

    public void InitElementConfigs()
    {
        foreach (var config in elementConfigs)
        {
            config.attrEnum = AnimaPoint.ElementTypeShow2AttrEnum(config.element);
            config.attrVal = GetAttrVal(config.attrEnum);
        }
    }

    public override float GetDamage(float attackFactor, float extraDamage, float defense)
    {
        var attack = attackVal * (1 + GetCapsuleLinkAttr(DerectAttrEnum.攻击力));
        return ReduceByArmour(attack * attackFactor + extraDamage, defense * attackFactor);
    }

    public override bool GetDamageIsCritical()
        => critRate > 0 && Dice.Int(1, 100) < critRate * (1 + GetCapsuleLinkAttr(DerectAttrEnum.暴击值)) * 100;

    public override AttackParam AnimaPoint2AttackParam(AnimaPoint animaPoint, RoleBase target)
    {
        var hit = new AttackParam
        {
            isbounded = animaPoint.isBound,
            boundForce = animaPoint.boundForce,
            force = ForceOn(target, animaPoint),
            isCrit = GetDamageIsCritical(),
        };
        // Not stored in the authored hit, which would keep the element after the card is gone.
        hit.isElement = isConvertToElement || animaPoint.isElement;
        if (isConvertToElement) hit.attrEnum = convertAttrEnum;
        else if (animaPoint.isElement) hit.attrEnum = AnimaPoint.ElementTypeShow2AttrEnum(animaPoint.elementType);
        hit.hurtType = animaPoint.hurtType;
        RollDebuff(hit, animaPoint);
        AddRuneStates(hit);
        var armourReduction = runeBuff.GetValueOrDefault((int)AttrEnum.破甲);
        if (BossQteEnd && armourReduction != 0) target.defenseVal *= 1 - armourReduction;

        hit.damage = GetDamage(animaPoint.AttackArgument, animaPoint.Value, target.defenseVal) * target.GetCampCoefficient(camp);
        if (animaPoint.additionalElement) AddElements(hit, target);
        var multiple = hit.isCrit ? 1 + critVal + GetCapsuleLinkAttr(DerectAttrEnum.暴伤值) : 1;
        multiple += attrAddDamage.GetValueOrDefault(hit.attrEnum) + addValPersistence + comboAddVal + totalAddDamageWithKill;
        multiple += AddRuneElement(hit);
        if (target is Enemy enemy) multiple += BonusAgainst(enemy);
        hit.damage = multiple * hit.damage + attackVal * totalRealDamageCoefficient + totalRealDamageAddition;
        if (addHpWithDamagePercent > 0) ChangeCurHp(addHpWithDamagePercent * hit.damage, isAssign: false);

        hit.hurtEffectType = animaPoint.hurtEffectType;
        hit.hurtEffectI = animaPoint.hurtEffectI;
        hit.colour = Get<HeroColour>()?.colour ?? "";
        hit.isSkill = animaPoint.isSkill;
        hit.isPercentDamage = animaPoint.isPercentDamage;
        hit.isAddHp = animaPoint.isAddHP;
        hit.forceHurt = animaPoint.forceHurt;
        hit.weights = animaPoint.weights;
        hit.penetrationValue = animaPoint.penetrationValue;
        hit.attackVal = attackVal;
        return hit;
    }

    /// <summary>Returns one of the hero's element runes at random, or 0 without any.</summary>
    public int CheckRunebuff()
    {
        getDirectRune.Clear();
        for (var rune = (int)AttrEnum.火焰; rune <= (int)AttrEnum.闪电; rune++)
        {
            if (RuneLevel(rune) != 0) getDirectRune.Add(rune);
        }
        return getDirectRune.Count == 0 ? 0 : getDirectRune[Dice.Int(0, getDirectRune.Count)];
    }

    /// <summary>Draws the debuff that the hero's runes add to a normal hit.</summary>
    public AttackBuff RuneDebuff()
    {
        getRune.Clear();
        for (var rune = (int)AttackBuff.符文灼烧; rune <= (int)AttackBuff.符文眩晕; rune++)
        {
            var level = RuneLevel(rune);
            if (level == 0 || DebuffRow.RuneOf(rune, level) is not { } row) continue;
            if (row.trrigerRate >= Dice.Fraction()) getRune.Add(rune);
        }
        return getRune.Count == 0 ? AttackBuff.None : (AttackBuff)getRune[Dice.Int(0, getRune.Count)];
    }

    private Vector3 ForceOn(RoleBase target, AnimaPoint point)
    {
        var forward = Vector3.Normalize(Transform.Forward);
        if (point.isForceAround && Vector3.Dot(forward, target.Transform.Position - Transform.Position) <= 0) forward = -forward;
        return forward * point.force.Z + Vector3.UnitY * LiftOn(target, point);
    }

    /// <summary>Lifts a juggled target so that it is in front of the hero again when the next hit comes.</summary>
    private float LiftOn(RoleBase target, AnimaPoint point)
    {
        var lift = point.force.Y;
        if (point.juggleHeight <= 0 || (lift is < 0 or >= MaxJuggleSpeed)) return lift;
        if (target is not Enemy { curStateType: Enemy.StateType.Floating }) return lift;
        var rise = Transform.Position.Y + point.juggleHeight - target.Transform.Position.Y;
        var neededSpeed = rise / JuggleHitInterval + LaunchGravity.RiseGravityFactor * target.gravity * JuggleHitInterval / 2;
        return Math.Clamp(neededSpeed, -MaxJuggleSpeed, MaxJuggleSpeed);
    }

    private void RollDebuff(AttackParam hit, AnimaPoint point)
    {
        hit.buffLevel = buffLevel;
        hit.attackbuff = point.RollDebuff();
        var canUseRune = hit.attackbuff == AttackBuff.None && !point.isSkill && BossQteEnd;
        var rune = canUseRune ? RuneDebuff() : AttackBuff.None;
        if (rune != AttackBuff.None)
        {
            hit.attackbuff = rune;
            hit.buffLevel = RuneLevel((int)rune);
        }
        var stunChance = CapsuleDizziness;
        if (stunChance != 0 && Dice.Fraction() <= stunChance)
        {
            hit.attackbuff = AttackBuff.符文眩晕;
            hit.buffLevel = 1;
        }
    }

    private void AddRuneStates(AttackParam hit)
    {
        if (!BossQteEnd) return;
        if (RuneLevel((int)AttackBuff.符文狂怒) != 0) AddState(AttackBuff.符文狂怒);
        if (IsZhanyi) AddState(AttackBuff.符文战意);

        void AddState(AttackBuff state)
        {
            hit.runeBuff.Add(state);
            hit.runeBuffLevel.Add(RuneLevel((int)state));
        }
    }

    private void AddElements(AttackParam hit, RoleBase target)
    {
        var appliedCount = 0;
        foreach (var config in elementConfigs)
        {
            if (appliedCount >= maxAdditionCount) return;
            if (config.attrVal <= 0 || config.rate < Dice.Int(0, 100)) continue;
            appliedCount++;
            var damage = (int)(config.attrVal * target.GetElementCoefficient(config.attrVal));
            if (damage > 0) hit.additionalAttrList.Add(new AttrWithDamage(config.attrEnum, damage));
        }
    }

    /// <summary>If the rune doesn't trigger, the other additional elements are removed too.</summary>
    private float AddRuneElement(AttackParam hit)
    {
        var rune = CheckRunebuff();
        if (rune == 0 || !BossQteEnd || DebuffRow.RuneOf(rune, RuneLevel(rune)) is not { } row) return 0;
        if ((int)(row.trrigerRate * 100) < Dice.Int(0, 100))
        {
            hit.additionalAttrList.Clear();
            return 0;
        }
        if (elementConfigs.ElementAtOrDefault(rune - (int)AttrEnum.火焰) is { } element)
        {
            hit.additionalAttrList.Add(new AttrWithDamage(element.attrEnum, (int)(row.damagePercent * hit.damage)));
        }
        return row.damagePercent;
    }

    private float BonusAgainst(Enemy enemy)
    {
        var bonus = 0f;
        foreach (var (tag, tagBonus) in tagDamageDic)
        {
            if (enemy.CompareTag(tag)) bonus += tagBonus;
        }
        foreach (var (category, categoryBonus) in categoryDamageDic)
        {
            if (enemy.CompareCategory(category)) bonus += categoryBonus;
        }
        return bonus;
    }
}
