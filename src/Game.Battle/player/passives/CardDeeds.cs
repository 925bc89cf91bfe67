namespace Game.Battle;

/// <summary>What a hero's cards have done in this battle. It holds when he comes again, from the bench or from death.</summary>
public sealed class CardDeeds
{
    /// <summary>His mirror has worked.</summary>
    public bool isTrigger;
    public bool wasAmbitious;
    public int kills;
    public Dictionary<AttrEnum, float>? swallowed;
    /// <summary>Attack that wounds have brought him.</summary>
    public float attackFromHurts;
    /// <summary>When each of those who help him may be called again.</summary>
    public readonly Dictionary<(PassiveSkill Passive, string Helper), float> calls = [];

    /// <summary>Each boss gives the mirror another chance.</summary>
    public void ResetTrigger() => isTrigger = false;
}
