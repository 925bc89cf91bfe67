namespace Game.Data;

/// <summary>The rewards for one of seven days.</summary>
public sealed class SevenDayAttr
{
    public int id;
    public RewardAttr[] rewardAttrs = [];
}

/// <summary>The rewards for one of seven days, for players of a partner shop.</summary>
public sealed class OPPOSevenDayAttr
{
    public RewardAttr[] rewardAttrs = [];
}

/// <summary>A day of the sign-in month.</summary>
public sealed class SignRewardAttr
{
    public bool isVipDouble;
    public RewardAttr rewardAttr = new();

    /// <summary>Returns "double_item_count", the form that the rank service uses too.</summary>
    public override string ToString() => $"{(isVipDouble ? 1 : 0)}_{rewardAttr.itemId}_{rewardAttr.num}";
}
