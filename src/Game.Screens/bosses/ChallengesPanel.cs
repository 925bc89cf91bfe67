namespace Game.Screens;

/// <summary>The boss challenges: five difficulties, three free fights a day, and tickets for more.</summary>
public sealed class ChallengesPanel : UPanelBase<ChallengesPanel>
{
    public ChallengeItem[] challengeItems = [];
    public Text txt_easyTickets;
    public Text txt_hardTickets;
    public Text txt_veryHardTickets;
    public Text txt_time;
    public TeamPick team;
    public GuideInfo guideBoss;

    /// <summary>The rewards of a difficulty.</summary>
    public DropPreview obj_rewards;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show() => Open().Init();

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        team.RefreshCurHeroInfo();
        txt_time.text = Language.Label(
            ULanguageManager.GetString("今日剩余免费挑战次数") + ":", $"{Profile.todayFreeBossTimes}/{Profile.canChallengeTimesPerDay}");
        txt_easyTickets.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.简单入场券));
        txt_hardTickets.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.困难入场券));
        txt_veryHardTickets.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.地狱入场券));
        ShowRows();
        if (Profile.guideBossLevel == BossTutorial.Start) Hint.Show(guideBoss, static () => Profile.guideBossLevel = BossTutorial.Done);
        if (!UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_ChallengePanel);
        obj_rewards.Close();
    }

    /// <summary>Highlights the hardest difficulty that the team is strong enough for.</summary>
    private void ShowRows()
    {
        foreach (var row in challengeItems) row.Init();
        var availableRows = Array.FindAll(challengeItems, static row => row.CanFight);
        var power = Profile.GetTeamMaxPower();
        var nextRow = Array.FindLast(availableRows, row => row.RecommendedPower <= power) ?? availableRows.FirstOrDefault();
        foreach (var row in challengeItems) row.btn_next.SetActive(row == nextRow);
    }

    public void ShowRewards(List<UDataItem> dropRewards, List<UDataItem> rateDropRewards) => obj_rewards.Show(dropRewards, rateDropRewards);

    /// <summary>A slot whose first reward has a rate of 1 is guaranteed; the rewards of the other slots are random.</summary>
    public void ShowRewards(BossChallengeRewards rewards)
    {
        var slotsByCertainty = rewards.rewards.ToLookup(static slot => slot.rateRewards[0].rate >= 1);
        var guaranteedRewards = slotsByCertainty[true].Select(static slot => slot.rateRewards[0]);
        var possibleRewards = slotsByCertainty[false].SelectMany(static slot => slot.rateRewards);
        ShowRewards(ItemsOf(guaranteedRewards), ItemsOf(possibleRewards));
    }

    public override void OnClose()
    {
        if (obj_rewards.Object.ActiveSelf) obj_rewards.Close();
        else if (!team.CloseList()) GoBack();
    }

    /// <summary>The shop sells tickets.</summary>
    public override void OnReturn() => RefreshPanel();

    protected override void _Awake() => team.onHeroSelected = ShowRows;

    /// <summary>Sets the game mode again: it may have changed while the shop was open.</summary>
    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        Profile.gameMode = GameMode.BOSS;
        StartRoutine(Midnight.Watch(RefreshPanel));
    }

    private static List<UDataItem> ItemsOf(IEnumerable<ExpeditionReward> rewards)
        => [.. rewards.Select(static reward => UDataManager.GetValueById<UDataItem>(reward.itemId)).OfType<UDataItem>()];
}
