namespace Game.Data;

/// <summary>One of seven days.</summary>
public sealed class SevenDayAttr
{
    public int id;
    public RewardAttr[] rewardAttrs = [];
}

/// <summary>One of seven days, for players of a partner shop.</summary>
public sealed class OPPOSevenDayAttr
{
    public RewardAttr[] rewardAttrs = [];
}

/// <summary>A day of the sign-in month.</summary>
public sealed class SignRewardAttr
{
    public bool isVipDouble;
    public RewardAttr rewardAttr = new();

    /// <summary>"double_item_count", as the rank service has it too.</summary>
    public override string ToString() => $"{(isVipDouble ? 1 : 0)}_{rewardAttr.itemId}_{rewardAttr.num}";
}
