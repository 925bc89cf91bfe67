namespace Game.Data;

/// <summary>Rewards that the player takes: they are his at once, and the publisher's statistics hear of them.</summary>
public static class Claims
{
    /// <summary>Tells what came, for the player to read.</summary>
    public static List<RewardAttr> Give(IEnumerable<RewardAttr> rewards)
    {
        List<RewardAttr> given = [];
        foreach (var reward in rewards)
        {
            given.Add(Receive(reward));
            Tell(ProductType.游戏内玩法产出, given[^1].itemId, given[^1].num);
        }
        return given;
    }

    public static void Give(int itemId, int count) => Give([new RewardAttr(itemId, count)]);

    /// <summary>Gives something and tells what came: a hero who is there already comes as his pieces.</summary>
    public static RewardAttr Receive(RewardAttr reward)
    {
        var arriving = SummonPots.Arriving(reward.itemId, reward.num);
        UDataSupport.Instance.AddItemCount(arriving.itemId, arriving.num);
        return arriving;
    }

    /// <summary>Tells the publisher of a reward that was paid.</summary>
    public static void Tell(ProductType from, int itemId, int count) => USDKUtils.ULogSender.send307ProductLog(
        (int)from, Texts.Of(itemId), Texts.Of(count), Texts.Of(UDataSupport.Instance.GetItemCount(itemId)));

    /// <summary>One entry for each item, for many claims in one list.</summary>
    public static List<RewardAttr> Sum(IEnumerable<RewardAttr> rewards)
        => [.. rewards.GroupBy(static reward => reward.itemId, static reward => reward.num).Select(static item => new RewardAttr(
            item.Key, (int)Math.Min(item.Sum(static count => (long)count), int.MaxValue)))];
}
