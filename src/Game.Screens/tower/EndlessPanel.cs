namespace Game.Screens;

/// <summary>The endless tower: 120 floors, one a battle. Each day the climb begins again a little below the best floor.</summary>
public sealed partial class EndlessPanel : UPanelBase<EndlessPanel>
{
    public const string StageName = "卡多斯帝国";
    private const int FloorsPerPage = 60;
    private const float VisibleRows = 5.7f;
    /// <summary>Below this floor, the day's climb begins at the first one.</summary>
    private const int MinKeptFloor = 10;

    public EndlessItem endLessItem;
    public Transform tf_itemParent;
    public ScrollView scroll;
    /// <summary>The floors that show their boss.</summary>
    public int[] bossImg = [];
    public TeamPick team;
    public Text playerFightText;
    /// <summary>Covers the start button when the top is reached.</summary>
    public SceneObject obj_over;
    public GuideInfo guideEndless;
    /// <summary>For testing: every floor can be selected and started.</summary>
    public bool testLevel;

    /// <summary>The floors of the current page, from the top one down.</summary>
    public List<EndlessItem> endlessItem { get; } = [];
    /// <summary>The floor of the next battle; 0 for none.</summary>
    public int selectLevel { get; private set; }

    private bool isStarted;

    private static DataManager Profile => DataManager.Instance;
    private static int LeaderId => Profile.GetSelectRoleTeamIds()[0].roleId;
    private static int BestFloor => Profile.savePassEndlessChapter;

    private static int NextFloor
    {
        get
        {
            if (!Profile.IsSecDay()) return BestFloor + 1;
            return DailyFloor >= MinKeptFloor ? DailyFloor + 1 : 1;
        }
    }

    private static int DailyFloor
    {
        get => Profile.saveHisPassEndless;
        set
        {
            Profile.saveHisPassEndless = value;
            Profile.SetSaveEndless();
        }
    }

    public static void Show()
    {
        Open();
        Profile.ShowThirdVideo((int)ThirdPage.卡多斯帝国);
    }

    public static StageProduceItem RowOf(int floor) => ConfigData.Instance.GetStageProductConfigByLevel(StageName, floor)!;

    public void Refresh()
    {
        UpdateBox();
        if (GetScrollPosition() is { } position) scroll.VerticalPosition = position;
        if (!moppingPanel.ActiveSelf) CheckItemObj();
        team.RefreshCurHeroInfo();
        playerFightText.text = Texts.Of(Profile.GetPower(LeaderId));
        RefreshItem();
        ChooseItem();
        ScrollIntoView();
        if (Profile.guideEndless == ModeTutorial.Start) Hint.Show(guideEndless, static () => Profile.guideEndless = ModeTutorial.Done);
        if (!UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_EndlessPanel);
    }

    /// <summary>Fills the list with the lower or the upper half of the tower.</summary>
    public void CheckItems()
    {
        var isLowerHalf = DailyFloor < FloorsPerPage && (BestFloor < FloorsPerPage || Profile.IsSecDay());
        var topFloor = isLowerHalf ? FloorsPerPage : Tower.FloorCount;
        endlessItem.Fill(endLessItem, tf_itemParent, Enumerable.Range(0, FloorsPerPage), (row, i) => row.Init(RowOf(topFloor - i)));
    }

    /// <summary>Marks the floors that were passed.</summary>
    public void CheckItemObj()
    {
        var hasHeadStart = BestFloor >= Tower.MinBestForHeadStart;
        int passedFloor;
        if (!Profile.IsSecDay()) passedFloor = hasHeadStart ? BestFloor : DailyFloor;
        else if (!hasHeadStart && DailyFloor == BestFloor) passedFloor = 0;
        else passedFloor = DailyFloor;
        foreach (var row in endlessItem) row.MarkPassed(row.level <= passedFloor);
    }

    public void ChooseItem()
    {
        selectLevel = NextFloor;
        Profile.selectChapterI = selectLevel - 1;
        obj_over.SetActive(selectLevel > Tower.FloorCount);
        endlessItem.Find(row => row.level == selectLevel)?.Select();
    }

    public void RefreshItem()
    {
        foreach (var row in endlessItem) row.Refresh();
    }

    /// <summary>Whether the next battle can be on that floor.</summary>
    public bool CanSelect(int floor) => testLevel || floor == BestFloor + 1 || floor == NextFloor;

    public void SelectFloor(EndlessItem row)
    {
        RefreshItem();
        row.Select();
        selectLevel = row.level;
        Profile.selectChapterI = selectLevel - 1;
    }

    public void OnClickToStart()
    {
        string? reason = null;
        if (selectLevel == 0) reason = "请选择关卡";
        else if (!testLevel && !Profile.IsSecDay() && selectLevel != BestFloor + 1) reason = "请选择正确的关卡";
        else if (!testLevel && selectLevel > Tower.FloorCount) reason = "已通关，请明日再战！";
        if (reason != null) Tip.Show(reason);
        else LackOfPower.WarnBefore(LeaderId, StartGame);
    }

    public override void OnClose()
    {
        if (Moppingpanel.ActiveSelf)
        {
            BackBtn();
            return;
        }
        if (!team.CloseList()) GoBack();
    }

    protected override void _Awake() => team.onHeroSelected = Refresh;

    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        Profile.gameMode = GameMode.无尽;
        // Only done when the screen opens, not at midnight, so that the current box isn't lost.
        SetUpBox();
        BeginClimb();
        StartRoutine(Midnight.Watch(BeginClimb));
    }

    private void BeginClimb()
    {
        CheckSweep();
        CheckItems();
        if (!isStarted) UpdateClimbStart();
        isStarted = true;
        Refresh();
        CheckLumaronGift();
    }

    /// <summary>Moves the start of the climb to the right floor if the last climb was on another day.</summary>
    private static void UpdateClimbStart()
    {
        if (!Profile.IsHaveSweeping() || !Profile.IsSecDay() || DailyFloor == BestFloor - Tower.HeadStartGap) return;
        if (BestFloor >= Tower.MinBestForHeadStart)
        {
            DailyFloor = BestFloor - Tower.HeadStartGap;
        }
        else if (DailyFloor < 1)
        {
            DailyFloor = 0;
        }
        else if (DailyFloor != BestFloor && Profile.IsHisSecDay())
        {
            DailyFloor = BestFloor;
            Profile.CheckHisEndlessTime();
        }
    }

    private void StartGame()
    {
        HidePanelSelf();
        Profile.gameMode = GameMode.无尽;
        Profile.selectChapterI = selectLevel - 1;
        Profile.curLevelDataItem = RowOf(selectLevel);
        Profile.secChallenge = false;
        LoadingPanel.EnterBattle();
    }

    /// <summary>Returns the scroll position of the next floor, 0 at the bottom; null to leave the list as it is.</summary>
    private static float? GetScrollPosition()
    {
        // Above these floors, the list is scrolled to the top of the lower and of the upper half.
        const int lowerHalfEnd = 55, upperHalfEnd = 115;
        // The upper half is scrolled faster than the lower one: its top is reached after so many floors.
        const int upperHalfFloors = 40;
        var isNewDay = Profile.IsSecDay();
        if (isNewDay && DailyFloor < MinKeptFloor)
        {
            if (BestFloor == 0) return 0;
            return BestFloor <= lowerHalfEnd ? GetFraction(BestFloor, FloorsPerPage) : null;
        }
        var floor = isNewDay ? DailyFloor : BestFloor;
        if (BestFloor > upperHalfEnd) return 1;
        if (isNewDay && BestFloor > FloorsPerPage + Tower.HeadStartGap) return GetFraction(floor - FloorsPerPage, upperHalfFloors);
        if (floor <= lowerHalfEnd) return GetFraction(floor, FloorsPerPage);
        return floor < FloorsPerPage ? 1 : GetFraction(floor - FloorsPerPage, upperHalfFloors);
    }

    /// <summary>Scrolls further if the next floor is still hidden, or visible only in part.</summary>
    private void ScrollIntoView()
    {
        if (!endlessItem.Exists(row => row.level == selectLevel)) return;
        const float hiddenRows = FloorsPerPage - VisibleRows;
        var row = (selectLevel - 1) % FloorsPerPage;
        var lowestRow = scroll.VerticalPosition * hiddenRows;
        if (row < lowestRow) scroll.VerticalPosition = row / hiddenRows;
        else if (row + 1 > lowestRow + VisibleRows) scroll.VerticalPosition = (row + 1 - VisibleRows) / hiddenRows;
    }

    private static float GetFraction(int floors, int total) => (float)Math.Round((decimal)floors / total, 6);
}
