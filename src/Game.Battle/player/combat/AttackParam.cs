using System.Numerics;

namespace Game.Battle;

/// <summary>A hit on one target, with all its values.</summary>
public sealed class AttackParam
{
    public bool isbounded;
    public Vector3 boundForce;
    /// <summary>In world space.</summary>
    public Vector3 force;
    public HurtType hurtType = HurtType.None;
    public bool isCrit;
    public float damage;
    public bool isSkill;
    /// <summary>The debuff that the hit applies. Its chance has already been drawn.</summary>
    public AttackBuff attackbuff = AttackBuff.None;
    public int buffLevel;
    public HurtEffectType hurtEffectType;
    public int hurtEffectI;
    /// <summary>Color of the attacking hero.</summary>
    public string colour = "";
    public float weights;
    public List<AttackBuff> runeBuff = [];
    public List<int> runeBuffLevel = [];
    public float attackVal;
    public bool isElement;
    public AttrEnum attrEnum = AttrEnum.体;
    public bool isPercentDamage;
    public bool isAddHp;
    public bool setPlayerHurt;
    public bool forceHurt;
    public float penetrationValue;
    /// <summary>Elemental damage that is dealt and shown in addition.</summary>
    public List<AttrWithDamage> additionalAttrList = [];

    public int AdditionalDamage
    {
        get
        {
            var sum = 0;
            foreach (var extra in additionalAttrList) sum += extra.damageNum;
            return sum;
        }
    }

    /// <summary>The hit was reflected by its first target, and must not be reflected again.</summary>
    internal bool isReflected;
}

/// <summary>Additional damage of one element.</summary>
public sealed class AttrWithDamage(AttrEnum attrEnum, int damageNum)
{
    public AttrEnum attrEnum = attrEnum;
    public int damageNum = damageNum;
}
