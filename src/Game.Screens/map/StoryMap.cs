namespace Game.Screens;

/// <summary>What a planet needs from its map.</summary>
public interface IStoryMap
{
    StoryLine Story { get; }
    IReadOnlyList<PlanetItem_LevelPanel> Planets { get; }
    LevelItem LevelButton { get; }

    void RefreshPanel();
    void ScrollTo(int planet);
}

/// <summary>The map of a story: a column of planets, the levels of the one that is chosen, and both difficulties.</summary>
public abstract partial class StoryMap<T> : UPanelBase<T>, IStoryMap where T : StoryMap<T>
{
    public const int levelNumPerChapter = LevelGoalManager.LevelsPerPage;

    /// <summary>In the order of the story.</summary>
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

    public abstract StoryLine Story { get; }
    public IReadOnlyList<PlanetItem_LevelPanel> Planets => planetItems;
    public LevelItem LevelButton => levelItem;

    protected static DataManager Profile => DataManager.Instance;
    protected PlanetItem_LevelPanel ShownPlanet => planetItems[Math.Min(Story.SelectedPlanet, planetItems.Length - 1)];

    public virtual void Init()
    {
        if (Profile.gameDiffculty is GameDiffculty.easy or GameDiffculty.hard) Profile.curPlanet = (Story.PassedLevel + 1) / levelNumPerChapter;
        else DravoLog.Error("游戏难度有问题");
        Story.SelectedPlanet = Profile.curPlanet;
        InitPlanetItems();
    }

    public void InitPlanetItems()
    {
        foreach (var planet in planetItems) planet.Init();
        var shownPlanet = ShownPlanet;
        Story.SelectedPlanet = shownPlanet.planetI;
        SelectPlanet(shownPlanet);
        scrollView.VerticalPosition = ScrollPositionOf(shownPlanet.planetI);
    }

    public virtual void RefreshPanel()
    {
        var isHard = Profile.gameDiffculty == GameDiffculty.hard;
        obj_toHardBtn.SetActive(isHard);
        obj_toEasyBtn.SetActive(isHard);
        obj_hard.SetActive(isHard);
        obj_easy.SetActive(!isHard);
        mr_wuTai.color = isHard ? mat_red : mat_blue;
        var isPlanetPassed = Story.SelectedPlanet < Profile.curPlanet;
        obj_toHardDisableBtn.SetActive(!isHard && !isPlanetPassed);
        obj_redPoint_toHard.SetActive(!isHard && isPlanetPassed && Story.IsNextOpen(GameDiffculty.hard));
        if (!isHard) obj_redPoint_toEasy.SetActive(!isPlanetPassed && Story.IsNextOpen(GameDiffculty.easy));
        levelInfo.Refresh();
    }

    public void OnClickToHard()
    {
        if (Profile.gameDiffculty == GameDiffculty.hard) return;
        if (Story.SelectedPlanet >= Profile.curPlanet)
        {
            Tip.Show("未解锁");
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

    public void OnClickToStartGame() => PrepareLevel(ShownPlanet.curPlanetLevelItems[Story.SelectedLevel % levelNumPerChapter]);

    /// <summary>The team may be another one, with which the recommended power is compared.</summary>
    public override void OnReturn() => levelInfo.Refresh();

    /// <summary>Runs before the parts of the map are enabled, which show a story level.</summary>
    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        Profile.gameMode = GameMode.剧情;
        // The hard mode may still be selected from the other story, while this one has no hard level to play yet.
        if (Profile.gameDiffculty == GameDiffculty.hard && Story.GetPassedLevel(GameDiffculty.hard) < 0 && !Story.IsNextOpen(GameDiffculty.hard))
        {
            Profile.gameDiffculty = GameDiffculty.easy;
        }
        Story.MakeCurrent();
    }

    protected abstract void SelectPlanet(PlanetItem_LevelPanel planet);
    protected abstract void PrepareLevel(LevelItem level);
}
