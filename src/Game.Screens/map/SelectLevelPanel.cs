namespace Game;

/// <summary>The map of the first story: a column of planets, the levels of the one that is chosen, and what its stars bring.</summary>
public sealed partial class SelectLevelPanel : UPanelBase<SelectLevelPanel>
{
    public const int levelNumPerChapter = 5;
    private const int StarsOfAPlanet = 3 * levelNumPerChapter;

    /// <summary>From the first planet on.</summary>
    public PlanetItem_LevelPanel[] planetItems = [];
    public LevelItem levelItem;
    public LevelInfo_LevelPreparePanel levelInfo;

    // Difficulty: the two tabs, and what lies over them in hard mode or while that mode is closed.
    public SceneObject obj_toEasyBtn;
    public SceneObject obj_toHardBtn;
    public SceneObject obj_toHardDisableBtn;
    public SceneObject obj_redPoint_toEasy;
    public SceneObject obj_redPoint_toHard;
    public SceneObject obj_easy;
    public SceneObject obj_hard;
    /// <summary>The sky behind the planets.</summary>
    public Image mr_wuTai;
    public Color mat_blue = Color.White;
    public Color mat_red = Color.White;

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().Init();

    public void Init()
    {
        if (Profile.gameDiffculty is GameDiffculty.easy or GameDiffculty.hard) Profile.curPlanet = (StoryLine.Feyn.Passed + 1) / levelNumPerChapter;
        else DravoLog.Error("游戏难度有问题");
        Profile.selectPlanetI = Profile.curPlanet;
        if (!UIHelp.isIOS) obj_video.SetActive(Profile.AdIndex.Contains((int)VideoWatchPos.SelectLevelPanel));
        obj_gift.SetActive(UDataSupport.Instance.GetItemCount((int)ItemIdEnum.成长礼包) <= 0);
        InitPlanetItems();
        CheckPoint();
    }

    public void InitPlanetItems()
    {
        foreach (var planet in planetItems) planet.Init();
        var shown = planetItems[Math.Min(Profile.selectPlanetI, planetItems.Length - 1)];
        Profile.selectPlanetI = shown.planetI;
        shown.RefreshPanel();
        scrollView.VerticalPosition = PlaceOf(shown.planetI);
    }

    public void RefreshPanel()
    {
        CheckLumaronGift();
        var isHard = Profile.gameDiffculty == GameDiffculty.hard;
        obj_toHardBtn.SetActive(isHard);
        obj_toEasyBtn.SetActive(isHard);
        obj_hard.SetActive(isHard);
        obj_easy.SetActive(!isHard);
        mr_wuTai.color = isHard ? mat_red : mat_blue;
        var isDone = Profile.selectPlanetI < Profile.curPlanet;
        obj_toHardDisableBtn.SetActive(!isHard && !isDone);
        obj_redPoint_toHard.SetActive(!isHard && isDone && IsNextOpen(GameDiffculty.hard));
        if (!isHard) obj_redPoint_toEasy.SetActive(!isDone && IsNextOpen(GameDiffculty.easy));
        RefreshStars();
        levelInfo.Refresh();
    }

    public void OnClickToHard()
    {
        if (Profile.gameDiffculty == GameDiffculty.hard) return;
        if (Profile.selectPlanetI >= Profile.curPlanet)
        {
            UPanelManager.Instance!.ShowTips("未解锁");
            return;
        }
        Profile.gameDiffculty = GameDiffculty.hard;
        Init();
    }

    public void OnClickToEasy()
    {
        Profile.gameDiffculty = GameDiffculty.easy;
        Init();
    }

    public void OnClickToStartGame()
    {
        var planet = planetItems[Math.Min(Profile.selectPlanetI, planetItems.Length - 1)];
        planet.curPlanetLevelItems[Profile.selectChapterI % levelNumPerChapter].OnClickToLevelPreparePanel();
    }

    public override void OnClose()
    {
        if (boxPanel.Object.ActiveSelf)
        {
            boxPanel.Object.Hide();
            return;
        }
        HidePanelSelf();
        if (Profile.savePassChapterI > 1) SelectGameModePanel.Show();
        else SelectRolePanel.Show();
    }

    /// <summary>Before the parts of the map wake, which show a level of the story.</summary>
    protected override void _OnEnable()
    {
        Profile.gameMode = GameMode.剧情;
        StoryLine.Feyn.Enter();
    }

    /// <summary>Whether the next level of a difficulty waits for nothing more from the other one.</summary>
    private static bool IsNextOpen(GameDiffculty difficulty)
    {
        var isHard = difficulty == GameDiffculty.hard;
        var next = StoryLine.Feyn.PassedOn(difficulty) + 1;
        if (next >= Profile.ChapterMaxNum) return false;
        var row = StoryLine.Feyn.Buttons[next];
        return StoryLine.Feyn.PassedOn(isHard ? GameDiffculty.easy : GameDiffculty.hard) + 1
            >= (isHard ? row.unLockEasyLv_hardMode : row.unLockHardLv_easyMode);
    }
}
