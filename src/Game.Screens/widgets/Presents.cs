namespace Game;

/// <summary>Rewards that a screen hands out.</summary>
public static class Presents
{
    /// <summary>Pays what was won in the game and shows it. Whoever calls has marked it as taken before.</summary>
    public static void Give(params RewardAttr[] rewards)
    {
        foreach (var reward in rewards)
        {
            UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
            Tell(ProductType.游戏内玩法产出, reward);
        }
        GetNewPanel.Show(rewards, null);
    }

    /// <summary>Tells the publisher of a reward that was paid.</summary>
    public static void Tell(ProductType from, RewardAttr reward) => USDKUtils.ULogSender.send307ProductLog(
        (int)from, Texts.Of(reward.itemId), Texts.Of(reward.num), Texts.Of(UDataSupport.Instance.GetItemCount(reward.itemId)));
}
