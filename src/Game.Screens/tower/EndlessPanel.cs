namespace Game.Screens;

/// <summary>The endless tower: 120 floors, one a battle. Each day the climb begins again a little below the best floor.</summary>
public sealed partial class EndlessPanel : UPanelBase<EndlessPanel>
{
    public const string Stage = "卡多斯帝国";
    private const int Page = 60;
    private const float RowsInSight = 5.7f;
    /// <summary>Below this floor, the day's climb begins at the first one.</summary>
    private const int LeastKeptFloor = 10;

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
    private static int Leader => Profile.GetSelectRoleTeamIds()[0].roleId;
    private static int Best => Profile.savePassEndlessChapter;
    private static int Next => !Profile.IsSecDay() ? Best + 1 : Climb >= LeastKeptFloor ? Climb + 1 : 1;

    private static int Climb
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

    public static StageProduceItem RowOf(int floor) => ConfigData.Instance.GetStageProductConfigByLevel(Stage, floor)!;

    public void Refresh()
    {
        UpdateBox();
        if (PlaceInList() is { } place) scroll.VerticalPosition = place;
        if (!moppingPanel.ActiveSelf) CheckItemObj();
        team.RefreshCurHeroInfo();
        playerFightText.text = Texts.Of(Profile.GetPower(Leader));
        RefreshItem();
        ChooseItem();
        ScrollIntoView();
        if (Profile.guideEndless == ModeTutorial.Start) Hint.Show(guideEndless, static () => Profile.guideEndless = ModeTutorial.Done);
        if (!UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_EndlessPanel);
    }

    /// <summary>Fills the list with the lower or the upper half of the tower.</summary>
    public void CheckItems()
    {
        var top = Climb < Page && (Best < Page || Profile.IsSecDay()) ? Page : Tower.Floors;
        endlessItem.Fill(endLessItem, tf_itemParent, Enumerable.Range(0, Page), (row, i) => row.Init(RowOf(top - i)));
    }

    /// <summary>Marks the floors that were passed.</summary>
    public void CheckItemObj()
    {
        var isNewDay = Profile.IsSecDay();
        var passed = isNewDay ? Best < Tower.MinBestForHeadStart && Best == Climb ? 0 : Climb : Best < Tower.MinBestForHeadStart ? Climb : Best;
        foreach (var row in endlessItem) row.Mark(row.level <= passed);
    }

    public void ChooseItem()
    {
        selectLevel = Next;
        Profile.selectChapterI = selectLevel - 1;
        obj_over.SetActive(selectLevel > Tower.Floors);
        endlessItem.Find(row => row.level == selectLevel)?.Select();
    }

    public void RefreshItem()
    {
        foreach (var row in endlessItem) row.Refresh();
    }

    /// <summary>Whether the next battle can be on that floor.</summary>
    public bool CanChoose(int floor) => testLevel || floor == Best + 1 || floor == Next;

    public void Choose(EndlessItem row)
    {
        RefreshItem();
        row.Select();
        selectLevel = row.level;
        Profile.selectChapterI = selectLevel - 1;
    }

    public void OnClickToStart()
    {
        var reason = selectLevel == 0 ? "请选择关卡"
            : testLevel ? null
            : !Profile.IsSecDay() && selectLevel != Best + 1 ? "请选择正确的关卡"
            : selectLevel > Tower.Floors ? "已通关，请明日再战！" : null;
        if (reason != null) Tip.Show(reason);
        else LackOfPower.WarnBefore(Leader, StartGame);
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

    protected override void _Awake() => team.onTaken = Refresh;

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
        if (!Profile.IsHaveSweeping() || !Profile.IsSecDay() || Climb == Best - Tower.HeadStartGap) return;
        if (Best >= Tower.MinBestForHeadStart) Climb = Best - Tower.HeadStartGap;
        else if (Climb < 1) Climb = 0;
        else if (Climb != Best && Profile.IsHisSecDay())
        {
            Climb = Best;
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
    private static float? PlaceInList()
    {
        const int nearTop = 55, upperRows = 40, top = 115;
        var isNewDay = Profile.IsSecDay();
        if (isNewDay && Climb < LeastKeptFloor) return Best == 0 ? 0 : Best <= nearTop ? Part(Best, Page) : null;
        var floor = isNewDay ? Climb : Best;
        if (Best > top) return 1;
        if (isNewDay && Best > Page + Tower.HeadStartGap) return Part(floor - Page, upperRows);
        return floor <= nearTop ? Part(floor, Page) : floor < Page ? 1 : Part(floor - Page, upperRows);
    }

    /// <summary>Scrolls further if the next floor is still hidden, or visible only in part.</summary>
    private void ScrollIntoView()
    {
        if (!endlessItem.Exists(row => row.level == selectLevel)) return;
        const float hidden = Page - RowsInSight;
        var (row, lowest) = ((selectLevel - 1) % Page, scroll.VerticalPosition * hidden);
        if (row < lowest) scroll.VerticalPosition = row / hidden;
        else if (row + 1 > lowest + RowsInSight) scroll.VerticalPosition = (row + 1 - RowsInSight) / hidden;
    }

    private static float Part(int floors, int of) => (float)Math.Round((decimal)floors / of, 6);
}
