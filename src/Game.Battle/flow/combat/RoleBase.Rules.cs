using System.Numerics;

namespace Game.Battle;

/// <summary>Damage and hit rules that all fighters share.</summary>
public abstract partial class RoleBase
{
    private const float CampAdvantage = 0.1f;
    /// <summary>Within this distance targets behind the attacker are hit too.</summary>
    private const float AlwaysHitDistance = 0.5f;
    private const float FlyingHeight = 1;
    private const float MagicBase = 200;
    private const float MinDamageFraction = 0.3f;
    private const float DamageSpread = 0.05f;

    /// <summary>Damage factor for an attacker of the given camp: rock beats scissors, scissors beat paper, paper beats rock.</summary>
    public float GetCampCoefficient(Camp attackerCamp)
    {
        if ((attackerCamp is < Camp.无 or > Camp.布) || (camp is < Camp.无 or > Camp.布)) return 0;
        if (attackerCamp == Camp.无 || camp == Camp.无 || camp == attackerCamp) return 1;
        var weakerCamp = (Camp)((int)attackerCamp % 3 + 1);
        return camp == weakerCamp ? 1 + CampAdvantage : 1 - CampAdvantage;
    }

    /// <summary>Share of additional elemental damage that isn't resisted.</summary>
    public float GetElementCoefficient(float value)
        => roleBaseType == RoleBaseType.Leg ? 1 : 1 - magicVal / (magicVal + MagicBase + value);

    /// <summary>Share of an attack's damage that passes the defense; more than 1 if the attack is far stronger.</summary>
    public float GetDefenseRate(float attack)
    {
        if (roleBaseType == RoleBaseType.Leg) return 1;
        return attack > 20 * defenseVal ? 1.2f : 1 - defenseVal / (0.5f * attack + defenseVal + 200);
    }

    /// <summary>Reduces damage by armour, by 70 % at most, with a small random spread.</summary>
    protected static float ReduceByArmour(float damage, float armour)
        => Math.Max(damage - 5 * armour, MinDamageFraction * damage) * Dice.Float(1 - DamageSpread, 1 + DamageSpread);

    /// <summary>Additional damage share: elemental damage against frozen fighters, all other damage against stunned ones.</summary>
    protected float WeaknessBonus(bool isElement)
    {
        if (isElement) return BonusOf(AttackBuff.冰冻) + BonusOf(AttackBuff.符文冰冻);
        return BonusOf(AttackBuff.眩晕) + BonusOf(AttackBuff.符文眩晕);

        float BonusOf(AttackBuff kind) => curDebuff.GetValueOrDefault(kind) is { } debuff ? debuff.elementAddition + debuff.physicsAddition : 0;
    }

    /// <summary>Whether an attack with this reach along the lane hits a target. Flying Ombrel and Zor Kelb can't be hit this way.</summary>
    public virtual bool CheckAttackTarget(RoleBase roleBase, float damageR, bool isAttackRound)
    {
        var offset = roleBase.Transform.Position - Transform.Position;
        if (roleBase is Enemy { enemyType: EnemyType.Ombrel or EnemyType.ZorKelb } && offset.Y >= FlyingHeight) return false;
        var distance = MathF.Abs(offset.Z);
        var isWithinReach = distance < damageR;
        if (!isWithinReach) return false;
        return distance < AlwaysHitDistance || isAttackRound || Vector3.Dot(Transform.Forward, offset) > 0;
    }

    /// <summary>Whether the fighter looks towards another one.</summary>
    public bool FaceTarget(RoleBase roleBase) => IsLookRight == roleBase.Transform.Position.Z > Transform.Position.Z;
}
