namespace Game;

/// <summary>The boss challenges: five difficulties, three free fights a day, and tickets for more.</summary>
public sealed class ChallengesPanel : UPanelBase<ChallengesPanel>
{
    private const int Due = 3;
    private const int Learnt = 4;
    private const int Frames = 4;
    private const int IconSize = 81;

    public ChallengeItem[] challengeItems = [];
    public Text txt_easyTickets;
    public Text txt_hardTickets;
    public Text txt_veryHardTickets;
    public Text txt_time;
    public TeamPick team;
    public GuideInfo guideBoss;

    // What a difficulty brings: what is sure, and what may come.
    public SceneObject obj_rewards;
    public SceneObject obj_sure;
    public RewardItem item;
    public Transform tf_parent;
    public Transform tf_parent_percent;

    private readonly List<RewardItem> dropItems = [];
    private readonly List<RewardItem> dropItemsHavePercent = [];

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show() => Open().Init();

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_ChallengePanel);
        team.RefreshCurHeroInfo();
        txt_time.text = Language.Label(ULanguageManager.GetString("今日剩余免费挑战次数") + ":", $"{Profile.todayFreeBossTimes}/{Profile.canChallengeTimesPerDay}");
        txt_easyTickets.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.简单入场券));
        txt_hardTickets.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.困难入场券));
        txt_veryHardTickets.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.地狱入场券));
        foreach (var row in challengeItems) row.Init();
        if (Profile.guideBossLevel == Due) Hint.Show(guideBoss, static () => Profile.guideBossLevel = Learnt);
        obj_rewards.Hide();
    }

    public void ShowRewards(List<UDataItem> dropRewards, List<UDataItem> rateDropRewards)
    {
        obj_rewards.Show();
        obj_sure.SetActive(dropRewards.Count > 0);
        Fill(dropItems, tf_parent, dropRewards);
        Fill(dropItemsHavePercent, tf_parent_percent, rateDropRewards);
    }

    /// <summary>What comes at once is sure, of anything else each may come.</summary>
    public void ShowRewards(BossChallengeRewards rewards)
    {
        var isSure = rewards.rewards.ToLookup(static slot => slot.rateRewards[0].rate >= 1);
        ShowRewards(ItemsOf(isSure[true].Select(static slot => slot.rateRewards[0])), ItemsOf(isSure[false].SelectMany(static slot => slot.rateRewards)));
    }

    public void OnClickToCloseRewards() => obj_rewards.Hide();

    public override void OnClose()
    {
        if (obj_rewards.ActiveSelf)
        {
            obj_rewards.Hide();
            return;
        }
        if (!team.CloseList()) GoBack();
    }

    private static List<UDataItem> ItemsOf(IEnumerable<ExpeditionReward> rewards)
        => [.. rewards.Select(static reward => UDataManager.GetValueById<UDataItem>(reward.itemId)).OfType<UDataItem>()];

    private void Fill(List<RewardItem> rows, Transform parent, List<UDataItem> drops)
        => rows.Fill(item, parent, drops.Index(), static (row, drop) => row.Init(drop.Item.id, 0, $"UI_DropItem_kuang{drop.Index % Frames}", IconSize, true));
}
