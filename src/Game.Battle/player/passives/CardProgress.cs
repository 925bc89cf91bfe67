namespace Game.Battle;

/// <summary>What a hero's cards have done so far in this battle. It is kept when he returns from the bench or is revived.</summary>
public sealed class CardProgress
{
    /// <summary>Whether the mirror has been triggered.</summary>
    public bool isTrigger;
    public bool usedLowHealthBoost;
    public int killCount;
    public Dictionary<AttrEnum, float>? swallowedAttributes;
    /// <summary>Attack gained from damage taken.</summary>
    public float attackFromHurts;
    /// <summary>The time from which each helper may be summoned again.</summary>
    public readonly Dictionary<(PassiveSkill Passive, string Helper), float> nextCallTimes = [];

    /// <summary>The mirror can be triggered again for each boss.</summary>
    public void ResetTrigger() => isTrigger = false;
}
