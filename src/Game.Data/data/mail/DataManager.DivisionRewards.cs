namespace Game.Data;

/// <summary>The rewards of a ranked season by division. A remote table takes precedence.</summary>
public sealed partial class DataManager
{
    /// <summary>"division_item_count,...".</summary>
    public string SegementReward = "";

    public Dictionary<Division, List<RewardAttr>> rewardList = [];

    /// <summary>
    /// The rewards of the last season. Its end has already moved the player one division down, so they are those of the next higher one.
    /// </summary>
    public List<RewardAttr> GetSegmentReward() => SeasonRewards(pvpHelper.CurDivision + 1);

    public List<RewardAttr> SeasonRewards(Division reachedDivision)
    {
        GetSegmentLocal();
        // A copy, as the screens keep using their table.
        if (CommonMgr.mInstance.UI?.GetReward() is { Count: > 0 } remoteRewards)
        {
            rewardList = new Dictionary<Division, List<RewardAttr>>(remoteRewards);
        }
        return [.. rewardList.GetValueOrDefault(reachedDivision) ?? []];
    }

    public void GetSegmentLocal()
    {
        if (!SegementReward.Contains(',')) return;
        rewardList.Clear();
        foreach (var entry in SaveText.ParseList(SegementReward, 3, numbers => numbers))
        {
            var division = (Division)entry[0];
            rewardList.TryAdd(division, []);
            rewardList[division].Add(new RewardAttr(entry[1], entry[2]));
        }
    }
}
