namespace Game.Screens;

/// <summary>An offer of the stores that change their goods.</summary>
public sealed class MedalAttr
{
    /// <summary>So many times until the goods change; -1 without limit.</summary>
    public int limitTimes;
    public MedalReward reward = new();
    public int costItemId;
    /// <summary>The price.</summary>
    public string costItemEncode = "";
    public int costItemNum;
}

/// <summary>What an offer can hold. Cards are drawn either among the flash cards or among the others.</summary>
public sealed class MedalReward : ExpeditionReward
{
    public bool isFlashCard;
}
