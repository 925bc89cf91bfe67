using System.Numerics;

namespace Game.Battle;

/// <summary>What its own blows do.</summary>
public abstract partial class Enemy
{
    private const float LeastShare = 0.3f;
    private const float Scatter = 0.05f;

    /// <summary>Armour takes its part, but never more than 70 %.</summary>
    public override float GetDamage(float AttackArgument, float Value, float defenseRate)
    {
        var raw = attackVal * AttackArgument + Value;
        return Math.Max(raw - 5 * defenseRate * AttackArgument, LeastShare * raw) * Dice.Float(1 - Scatter, 1 + Scatter);
    }

    public override AttackParam AnimaPoint2AttackParam(AnimaPoint animaPoint, RoleBase target)
    {
        var force = Vector3.TransformNormal(animaPoint.force, Transform.ToWorld);
        if (animaPoint.isForceAround) force.Z = Transform.Position.Z < target.Transform.Position.Z ? MathF.Abs(force.Z) : -MathF.Abs(force.Z);
        var defence = target.defenseVal * (1 + target.GetCapsuleLinkAttr(DerectAttrEnum.防御力));
        return new AttackParam
        {
            isCrit = GetDamageIsCritical(),
            isElement = animaPoint.isElement,
            attrEnum = animaPoint.isElement ? AnimaPoint.ElementTypeShow2AttrEnum(animaPoint.elementType) : AttrEnum.体,
            buffLevel = buffLevel,
            attackbuff = DrawDebuff(animaPoint),
            isbounded = animaPoint.isBound,
            force = force,
            hurtType = animaPoint.hurtType,
            damage = GetDamage(animaPoint.AttackArgument, animaPoint.Value, defence) * attackAdd * target.GetCampCoefficient(camp),
            isSkill = animaPoint.isSkill,
            hurtEffectType = animaPoint.hurtEffectType,
            hurtEffectI = animaPoint.hurtEffectI,
            weights = animaPoint.weights,
            setPlayerHurt = animaPoint.setPlayerHurt,
            forceHurt = animaPoint.forceHurt,
            attackVal = attackVal,
        };
    }

    private static AttackBuff DrawDebuff(AnimaPoint point)
    {
        if (point.attackbuff == AttackBuff.None) return AttackBuff.None;
        return Dice.Int(0, 100) < (point.isbuffPercent ? point.buffPercent : point.buffRate) * 100 ? point.attackbuff : AttackBuff.None;
    }
}
