namespace Game.Screens;

/// <summary>Lists what each rank of the arena pays when it is reached for the first time.</summary>
public sealed class ArenaPrizes : Component
{
    public Transform prizes;
    public ArenaPrize prize;

    private readonly List<ArenaPrize> rows = [];

    protected override void OnEnabled()
    {
        var bestRank = new LeitaiRankData().MaxRank;
        rows.Fill(prize, prizes, DataManager.Instance.pvpHelper.rankOverRewards,
            (row, rankReward) => row.Init(rankReward, isReached: bestRank <= rankReward.RankNum));
    }
}

/// <summary>A row for one of these ranks.</summary>
public sealed class ArenaPrize : Component
{
    public Text txt_place;
    public GoodsRow goods;
    public SceneObject obj_reached;

    public void Init(RankOverRewardData rankReward, bool isReached)
    {
        txt_place.text = Language.Of("第{0}名", rankReward.RankNum);
        goods.Show(PVPHelper.RewardsOf(rankReward));
        obj_reached.SetActive(isReached);
    }
}
