using System.Numerics;

namespace Game.Battle;

/// <summary>A blow on its way to one target.</summary>
public sealed class AttackParam
{
    public bool isbounded;
    public Vector3 boundForce;
    /// <summary>In the world.</summary>
    public Vector3 force;
    public HurtType hurtType = HurtType.None;
    public bool isCrit;
    public float damage;
    public bool isSkill;
    /// <summary>Its chance has been drawn already.</summary>
    public AttackBuff attackbuff = AttackBuff.None;
    public int buffLevel;
    public HurtEffectType hurtEffectType;
    public int hurtEffectI;
    /// <summary>In which the hero who strikes shines.</summary>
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
    /// <summary>Dealt and shown besides the damage.</summary>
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

    /// <summary>Thrown back by its first target: whoever meets it must not throw it back again.</summary>
    internal bool isReflected;
}

/// <summary>One extra element damage.</summary>
public sealed class AttrWithDamage(AttrEnum attrEnum, int damageNum)
{
    public AttrEnum attrEnum = attrEnum;
    public int damageNum = damageNum;
}
