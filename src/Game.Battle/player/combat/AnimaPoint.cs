using System.Numerics;

namespace Game.Battle;

/// <summary>A hit as authored: its strength, its reach and its effects on the target.</summary>
public sealed class AnimaPoint
{
    /// <summary>Index of the entry in the skill's damage row that applies to this hit.</summary>
    public int nodeId;
    public bool isSkill;
    /// <summary>Reach along the lane.</summary>
    public float damageR;
    /// <summary>Throws the target away from the attacker, on whichever side it stands.</summary>
    public bool isForceAround;
    /// <summary>z is the direction in which the attacker looks, y is up; x is only used by monsters.</summary>
    public Vector3 force;
    /// <summary>Height above the hero's feet to which his light hits lift a juggled target; 0 uses the force instead.</summary>
    public float juggleHeight;
    public HurtType hurtType = HurtType.None;
    public bool isBound;
    public Vector3 boundForce;
    public float AttackArgument;
    public float Value;
    public bool isAttackRound;
    public AttackBuff attackbuff = AttackBuff.None;
    /// <summary>Uses <see cref="buffPercent"/> as the chance, not that of the debuff's level.</summary>
    public bool isbuffPercent;
    public float buffPercent;
    public int buffLevel;
    public float buffRate;
    public HurtEffectType hurtEffectType;
    public int hurtEffectI;
    public SoundClip? hitAC;
    public bool isPercentDamage;
    /// <summary>Marks the hits of a finisher.</summary>
    public bool isAddHP;
    /// <summary>Added to the value that makes a juggled target drop out of the juggle.</summary>
    public float weights;
    public bool IsCameraShake;
    public CameraShakeType cameraShakeType;
    public float shakeNowStrength;
    public float nowAttenuation;
    public float nowMinStrehgth;
    public float durtion;
    public bool additionalElement;
    public bool isElement;
    public ElementTypeShow elementType;
    public bool setPlayerHurt;
    public bool forceHurt;
    public float argumentMultiple = 1;
    public float penetrationValue;

    /// <summary>The hit's own debuff, while a card has replaced it.</summary>
    internal (AttackBuff Kind, int Level, bool HasChance)? authoredBuff;

    public static AttrEnum ElementTypeShow2AttrEnum(ElementTypeShow elementType) => elementType switch
    {
        ElementTypeShow.风 => AttrEnum.风,
        ElementTypeShow.水 => AttrEnum.水,
        ElementTypeShow.火 => AttrEnum.火,
        ElementTypeShow.土 => AttrEnum.土,
        ElementTypeShow.光 => AttrEnum.光,
        ElementTypeShow.暗 => AttrEnum.暗,
        ElementTypeShow.火焰 => AttrEnum.火焰,
        ElementTypeShow.寒冰 => AttrEnum.寒冰,
        ElementTypeShow.闪电 => AttrEnum.闪电,
        _ => AttrEnum.体,
    };

    /// <summary>Draws whether this hit applies its debuff.</summary>
    public AttackBuff RollDebuff()
    {
        if (attackbuff == AttackBuff.None) return AttackBuff.None;
        var chance = isbuffPercent ? buffPercent : buffRate;
        return Dice.Int(0, 100) < chance * 100 ? attackbuff : AttackBuff.None;
    }

    /// <summary>Plays the sound of the hit. Call it once the hit has landed.</summary>
    public void Sound(RoleBase? victim = null) => SoundManager.self?.PlayHit(HitSounds.ForTarget(victim, hitAC));

    public void Shake()
    {
        if (IsCameraShake) CameraManager.Instance?.ShakeHarder(cameraShakeType, shakeNowStrength, nowAttenuation, nowMinStrehgth, durtion);
    }
}
