using System.Numerics;

namespace Game.Battle;

/// <summary>Hits that the monster deals.</summary>
public abstract partial class Enemy
{
    public override float GetDamage(float AttackArgument, float Value, float defenseRate)
        => ReduceByArmour(attackVal * AttackArgument + Value, defenseRate * AttackArgument);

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
            attackbuff = animaPoint.DrawDebuff(),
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
}
