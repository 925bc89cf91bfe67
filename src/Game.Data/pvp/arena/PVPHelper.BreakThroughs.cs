namespace Game.Data;

/// <summary>The rewards for a new best rank in the arena.</summary>
public sealed partial class PVPHelper
{
    private const int OrdinaryReward = 1;

    public RankOverRewardData[] rankOverRewards = [];

    /// <summary>Sends a mail for every rewarded rank between two ranks.</summary>
    public void CheackRankOverData(int lastRank, int curRank)
    {
        var reachedRows = Array.FindAll(rankOverRewards, row => row.RankNum >= curRank && row.RankNum < lastRank);
        foreach (var row in reachedRows)
        {
            // The title is translated when it is shown. The content includes the rank, so it is translated now and stays in this language.
            DataManager.Instance.AddCustomEmail("突破奖励", Language.Of("恭喜突破至{0}名", row.RankNum), RewardsOf(row));
        }
        if (reachedRows.Length > 0) Tip.Show(Language.Of("恭喜突破排名,奖励已发至邮箱。"), UPanelManager.SuccessSound);
    }

    public static List<RewardAttr> RewardsOf(RankOverRewardData row)
        => SaveText.ParseList(row.rewardStr, 2, static numbers => new RewardAttr(numbers[0], numbers[1]) { rewadrType = OrdinaryReward }, ';');
}
