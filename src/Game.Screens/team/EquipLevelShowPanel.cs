namespace Game.Screens;

/// <summary>The team battles, three a day: the boss is too strong for one hero, so the hero of another player helps.</summary>
public sealed class EquipLevelShowPanel : UPanelBase<EquipLevelShowPanel>
{
    public EquipLevelInfoItem[] equipLevelInfos = [];
    public Text RemindNumTxt;
    /// <summary>Covers the start button when no battle is left today.</summary>
    public SceneObject obj_over;
    public Text dropText;
    /// <summary>Guaranteed rewards come first, with their counts.</summary>
    public RewardItem[] rewardItems = [];
    public DropPreview obj_reward;
    public BossModelView boss;
    public UIModelItem hero;
    public TeamPick team;
    public GuideInfo guideStart;

    public EquipLevelInfoItem selectItem { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    private static bool HasBattlesLeft => Profile.EquipLevelTime < Profile.EquipLevelTimesPerDay;
    /// <summary>Whether one more battle is available for a video.</summary>
    private static bool HasVideo => Profile.AddEquipLevel >= 1 && FreeVideo.IsOffered(VideoWatchPos.EquipLevelAdd);

    public static void Show() => Open();

    public void RefreshPanel()
    {
        RemindNumTxt.text = Language.Label(ULanguageManager.GetString("今日剩余免费挑战次数") + ":",
            $"{Profile.EquipLevelTimesPerDay - Profile.EquipLevelTime}/{Profile.EquipLevelTimesPerDay}");
        obj_over.SetActive(!HasBattlesLeft && !HasVideo);
        team.RefreshCurHeroInfo();
        hero.ShowUIModel(Profile.GetSelectRoleTeamIds()[0].roleId, index: -1, async: false);
        foreach (var level in equipLevelInfos) level.Refresh();
        dropText.text = selectItem.dropStr;
        selectItem.SetSelect();
        CheckGuide();
        if (!UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_EquipLevelPanel);
        CheckReward();
    }

    public void OnClickEquipLevel(EquipLevelInfoItem levelItem)
    {
        if (levelItem.lockObj.ActiveSelf || levelItem == selectItem) return;
        selectItem = levelItem;
        ShowBossModel();
        RefreshPanel();
    }

    public void ShowBossModel() => boss.Show(selectItem.Boss);

    public void OnClickToShowReard() => selectItem.OnClickToShowReard();

    public void OnClickSearchAider()
    {
        if (HasBattlesLeft)
        {
            Profile.gameMode = GameMode.组队;
            Profile.selectChapterI = selectItem.levelId;
            Profile.curLevelDataItem = selectItem.Stage;
            Profile.pvpHelper.GetRandomAidPlayerI();
            SearchAiderPanel.Show();
        }
        else if (HasVideo)
        {
            EquipLevelWatchTipPanel.Show();
        }
        else
        {
            Tip.Show(Profile.AddEquipLevel < 1 ? "今日挑战次数已达上限" : "今日次数已用完");
        }
    }

    public override void OnClose()
    {
        if (obj_reward.Object.ActiveSelf) obj_reward.Close();
        else if (!team.CloseList()) GoBack();
    }

    protected override void _Awake() => team.onHeroSelected = RefreshPanel;

    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        Profile.gameMode = GameMode.组队;
        obj_reward.Close();
        selectItem = equipLevelInfos[0];
        ShowBossModel();
        RefreshPanel();
        Profile.pvpHelper.GetAidData();
        StartRoutine(Midnight.Watch(RefreshPanel));
    }

    private void CheckGuide()
    {
        if (Profile.guideUniverseLevel == ModeTutorial.Start) Hint.Show(guideStart, static () => Profile.guideUniverseLevel = ModeTutorial.Done);
    }

    /// <summary>Shows the possible rewards. What a battle really brings is drawn after the victory.</summary>
    private void CheckReward()
    {
        var stage = selectItem.Stage;
        int CountOf(int item) => Array.Find(stage.dropItemConfig.datas, entry => entry.dropId == item)!.dropCount;
        var guaranteedDrops = stage.DropItemList.Select(item => new DropItemData(item.id, CountOf(item.id)));
        BattleDrops.Show(rewardItems, [.. guaranteedDrops, .. stage.RateDropList.Select(static item => new DropItemData(item.id, 0))]);
    }
}
