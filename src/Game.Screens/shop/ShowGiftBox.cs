namespace Game;

/// <summary>What the publisher's parameters say about rewards and offers.</summary>
public sealed class ShowGiftBox : USingletonMono<ShowGiftBox>
{
    private readonly Dictionary<Division, List<RewardAttr>> item = [];

    protected override void OnCreated() => Object.SurviveSceneLoads();

    /// <summary>What each division gives, from "division_item_count,"; without a new list the last one stays.</summary>
    public Dictionary<Division, List<RewardAttr>> GetReward()
    {
        var text = USDKUtils.UServerData.GetServerParamS("RewardData", "");
        if (!text.Contains(',')) return item;
        item.Clear();
        foreach (var (division, reward) in SaveText.List(text, 3, parts => ((Division)parts[0], new RewardAttr(parts[1], parts[2]))))
        {
            if (!item.TryGetValue(division, out var rewards)) item.Add(division, rewards = []);
            rewards.Add(reward);
        }
        return item;
    }

    /// <summary>A comma in the parameter hides the world ranking.</summary>
    public bool IsShowWolrdRank() => !USDKUtils.UServerData.GetServerParamS("IsShowWolrdRank", "").Contains(',');

    /// <summary>How many players it lists.</summary>
    public int GetMaxNum() => USDKUtils.UServerData.GetServerParamI("GetMaxNum", 27);
}
