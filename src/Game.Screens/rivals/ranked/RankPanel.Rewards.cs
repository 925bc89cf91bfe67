namespace Game.Screens;

/// <summary>What the places of the board bring, where a service pays them; else what the end of a season pays each division.</summary>
public sealed partial class RankPanel
{
    public RankReward[] rankReward = [];

    private void ShowRewards()
    {
        var places = ShowGiftBox.Instance!.GetPvpPaihangReward();
        for (var i = 0; i < rankReward.Length; i++)
        {
            var row = rankReward[i];
            // The highest division stands where the first place does.
            var division = Division.王者 + 1 - row.index;
            row.badge.Object.SetActive(places.Count == 0);
            ImageUtil.SetSprite(row.badge, Profile.GetDivisionSprite(division));
            row.title.text = places.Count > 0 ? Language.Of("第{0}名", row.index) : Profile.GetDivisionTxt(division, false);
            // Beginners are paid as the division above them.
            row.own.SetActive(places.Count == 0 && division == (Division)Math.Max((int)Pvp.CurDivision, (int)Division.新手));
            RefreshRankReward(places.Count > 0 ? places.GetValueOrDefault(row.index) ?? [] : Profile.SeasonRewards(division), i);
        }
    }

    private void RefreshRankReward(List<RewardAttr> rewards, int index) => rankReward[index].rewrad.Show(rewards);

    /// <summary>A row of the rewards.</summary>
    public sealed class RankReward : Component
    {
        public RewardItem[] rewrad = [];
        /// <summary>The place that it stands for.</summary>
        public int index;
        public Image badge;
        public Text title;
        /// <summary>Marks where the player is.</summary>
        public SceneObject own;
    }
}
