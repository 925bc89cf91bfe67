using System.Numerics;

namespace Game.Battle;

/// <summary>Hits that the monster deals.</summary>
public abstract partial class Enemy
{
    public override float GetDamage(float attackFactor, float extraDamage, float defense)
        => ReduceByArmour(attackVal * attackFactor + extraDamage, defense * attackFactor);

    public override AttackParam AnimaPoint2AttackParam(AnimaPoint animaPoint, RoleBase target)
    {
        var force = Vector3.TransformNormal(animaPoint.force, Transform.ToWorld);
        // Thrown away from the monster, on whichever side of it the target is.
        if (animaPoint.isForceAround)
        {
            var isTargetAhead = Transform.Position.Z < target.Transform.Position.Z;
            force.Z = isTargetAhead ? MathF.Abs(force.Z) : -MathF.Abs(force.Z);
        }
        var defense = target.defenseVal * (1 + target.GetCapsuleLinkAttr(DerectAttrEnum.防御力));
        return new AttackParam
        {
            isCrit = GetDamageIsCritical(),
            isElement = animaPoint.isElement,
            attrEnum = animaPoint.isElement ? AnimaPoint.ElementTypeShow2AttrEnum(animaPoint.elementType) : AttrEnum.体,
            buffLevel = buffLevel,
            attackbuff = animaPoint.RollDebuff(),
            isbounded = animaPoint.isBound,
            force = force,
            hurtType = animaPoint.hurtType,
            damage = GetDamage(animaPoint.AttackArgument, animaPoint.Value, defense) * attackAdd * target.GetCampCoefficient(camp),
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
