namespace Game.Screens;

/// <summary>An offer of the stores whose goods change.</summary>
public sealed class MedalAttr
{
    /// <summary>How often it can be bought until the goods change; -1 for no limit.</summary>
    public int limitTimes;
    public MedalReward reward = new();
    public int costItemId;
    /// <summary>The price, as text.</summary>
    public string costItemEncode = "";
    public int costItemNum;
}

/// <summary>What an offer can hold. Cards are drawn either among the flash cards or among the others.</summary>
public sealed class MedalReward : ExpeditionReward
{
    public bool isFlashCard;
}
