namespace Game;

/// <summary>Rewards that the player takes: they are his at once, and the publisher's statistics hear of them.</summary>
public static class Claims
{
    public static List<RewardAttr> Give(IEnumerable<RewardAttr> rewards)
    {
        List<RewardAttr> given = [.. rewards];
        foreach (var reward in given)
        {
            UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
            Tell(ProductType.游戏内玩法产出, reward);
        }
        return given;
    }

    /// <summary>Tells the publisher of a reward that was paid.</summary>
    public static void Tell(ProductType from, RewardAttr reward) => USDKUtils.ULogSender.send307ProductLog(
        (int)from, Texts.Of(reward.itemId), Texts.Of(reward.num), Texts.Of(UDataSupport.Instance.GetItemCount(reward.itemId)));

    /// <summary>One entry for each item, for many claims in one list.</summary>
    public static List<RewardAttr> Sum(IEnumerable<RewardAttr> rewards)
        => [.. rewards.GroupBy(static reward => reward.itemId, static reward => reward.num).Select(static item => new RewardAttr(item.Key, item.Sum()))];
}
