namespace Game.Data;

/// <summary>Rewards that the player takes: they are his at once, and the publisher's statistics hear of them.</summary>
public static class Claims
{
    public static List<RewardAttr> Give(IEnumerable<RewardAttr> rewards)
    {
        List<RewardAttr> given = [.. rewards];
        foreach (var reward in given) Give(reward.itemId, reward.num);
        return given;
    }

    public static void Give(int itemId, int count)
    {
        UDataSupport.Instance.AddItemCount(itemId, count);
        Tell(ProductType.游戏内玩法产出, itemId, count);
    }

    /// <summary>Tells the publisher of a reward that was paid.</summary>
    public static void Tell(ProductType from, int itemId, int count) => USDKUtils.ULogSender.send307ProductLog(
        (int)from, Texts.Of(itemId), Texts.Of(count), Texts.Of(UDataSupport.Instance.GetItemCount(itemId)));

    /// <summary>One entry for each item, for many claims in one list.</summary>
    public static List<RewardAttr> Sum(IEnumerable<RewardAttr> rewards)
        => [.. rewards.GroupBy(static reward => reward.itemId, static reward => reward.num).Select(static item => new RewardAttr(
            item.Key, (int)Math.Min(item.Sum(static count => (long)count), int.MaxValue)))];
}
