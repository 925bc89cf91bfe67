namespace Game.Screens;

/// <summary>The rewards for each rank if a service pays them; otherwise those for each division at the end of a season.</summary>
public sealed partial class RankPanel
{
    public RankReward[] rankReward = [];

    private void ShowRewards()
    {
        var rewardsByRank = ShowGiftBox.Instance!.GetPvpPaihangReward();
        var isPaidByRank = rewardsByRank.Count > 0;
        for (var i = 0; i < rankReward.Length; i++)
        {
            var row = rankReward[i];
            // The row of the first rank shows the highest division.
            var division = Division.王者 + 1 - row.index;
            row.badge.Object.SetActive(!isPaidByRank);
            ImageUtil.SetSprite(row.badge, Profile.GetDivisionSprite(division));
            row.title.text = isPaidByRank ? Language.Of("第{0}名", row.index) : Profile.GetDivisionTxt(division, isLoading: false);
            // The lowest division gets the rewards of the one above it.
            row.own.SetActive(!isPaidByRank && division == (Division)Math.Max((int)Pvp.CurDivision, (int)Division.新手));
            if (isPaidByRank) RefreshRankReward(rewardsByRank.GetValueOrDefault(row.index) ?? [], i);
            else RefreshRankReward(Profile.SeasonRewards(division), i);
        }
    }

    private void RefreshRankReward(List<RewardAttr> rewards, int index) => rankReward[index].rewrad.Show(rewards);

    /// <summary>A row of the rewards.</summary>
    public sealed class RankReward : Component
    {
        public RewardItem[] rewrad = [];
        /// <summary>The rank that the row stands for.</summary>
        public int index;
        public Image badge;
        public Text title;
        /// <summary>Marks the player's own division.</summary>
        public SceneObject own;
    }
}
