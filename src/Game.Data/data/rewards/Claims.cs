namespace Game.Data;

/// <summary>Pays rewards to the player and reports them to the publisher's statistics.</summary>
public static class Claims
{
    /// <summary>Returns what the player got, so that it can be shown.</summary>
    public static List<RewardAttr> Give(IEnumerable<RewardAttr> rewards)
    {
        List<RewardAttr> receivedRewards = [];
        foreach (var reward in rewards)
        {
            receivedRewards.Add(Receive(reward));
            Report(ProductType.游戏内玩法产出, receivedRewards[^1].itemId, receivedRewards[^1].num);
        }
        return receivedRewards;
    }

    public static void Give(int itemId, int count) => Give([new RewardAttr(itemId, count)]);

    /// <summary>Gives a reward and returns what the player got: pieces instead of a hero that is owned already.</summary>
    public static RewardAttr Receive(RewardAttr reward)
    {
        var received = SummonPools.ConvertIfOwned(reward.itemId, reward.num);
        UDataSupport.Instance.AddItemCount(received.itemId, received.num);
        return received;
    }

    /// <summary>Reports a reward that was paid to the publisher's statistics.</summary>
    public static void Report(ProductType source, int itemId, int count) => USDKUtils.ULogSender.send307ProductLog(
        (int)source, Texts.Of(itemId), Texts.Of(count), Texts.Of(UDataSupport.Instance.GetItemCount(itemId)));

    /// <summary>Combines rewards into one entry for each item, to show many claims in one list.</summary>
    public static List<RewardAttr> Combine(IEnumerable<RewardAttr> rewards)
    {
        List<RewardAttr> combined = [];
        foreach (var counts in rewards.GroupBy(static reward => reward.itemId, static reward => (long)reward.num))
        {
            combined.Add(new RewardAttr(counts.Key, (int)Math.Min(counts.Sum(), int.MaxValue)));
        }
        return combined;
    }
}
