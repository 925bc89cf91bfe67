namespace Game.Screens;

/// <summary>The final challenge: twenty levels up a mountain, which start anew each day.</summary>
public sealed class FinalChallengeSelectPanel : UPanelBase<FinalChallengeSelectPanel>
{
    private const float RoadFadeSeconds = 0.6f;

    public FinalChallengeLevelItem[] levelArrary = [];
    /// <summary>The paths between the lamps; each lights up when the level before it is won.</summary>
    public Image[] roads = [];
    /// <summary>Marks the selected level.</summary>
    public Transform selectTag;
    public Image selectRoleImage;
    public UIModelItem hero;
    public Text txt_heroName;
    public Text txt_start;
    /// <summary>Covers the start button when all levels are won.</summary>
    public SceneObject obj_over;
    public SceneObject obj_boxRedPoint;

    /// <summary>How many levels were won when this screen was last shown.</summary>
    private int? shownWins;

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().Init();

    public void Init()
    {
        Profile.LeaveFinalFight();
        SetSelectItem(levelArrary[Math.Min(Profile.NextFinalLevel, levelArrary.Length - 1)]);
        if (shownWins is { } previousWins && Profile.NextFinalLevel > previousWins) LightRoad(Profile.saveFinalChallengeI);
        shownWins = Profile.NextFinalLevel;
    }

    public void SetSelectItem(FinalChallengeLevelItem item)
    {
        Profile.selectFinalChallengeI = item.curLevelId;
        Profile.selectChapterI = item.levelSceneList[Dice.Int(0, item.levelSceneList.Length)];
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        var wonLevels = Profile.saveFinalChallengeI + 1;
        foreach (var level in levelArrary) level.Refresh();
        for (var i = 0; i < roads.Length; i++) roads[i].Object.SetActive(i < wonLevels);
        selectTag.Position = levelArrary[Profile.selectFinalChallengeI].Transform.Position;
        txt_start.text = Language.Of("挑战第{0}关", wonLevels + 1);
        obj_over.SetActive(wonLevels >= DataManager.FinalLevelCount);
        obj_boxRedPoint.SetActive(FinalChallengeShopPanel.CanBuy);
        RefreshRoleInfo();
    }

    public void RefreshRoleInfo()
    {
        var id = Profile.FinalChallengeRoleId;
        ImageUtil.SetSprite(selectRoleImage, HeroBadge.InSkin(UDataManager.GetValueById<UDataItem>(id)?.roleHeadIconInCardPanel ?? "", id));
        hero.ShowUIModel(id, index: -1, async: false);
        txt_heroName.text = UDataSupport.Instance.GetItemName(id);
    }

    public void OnClickStartGame()
    {
        if (Profile.NextFinalLevel >= DataManager.FinalLevelCount) Tip.Show("关卡已通过");
        else FinalChallengeSelectRolePanel.Show();
    }

    public void OnClickRoleList() => FinalChallengeRevialPanel.Show();
    public void OnClickRuleInfo() => FinalChallengeInfoPanel.Show();
    public void OnClickFinalBox() => FinalChallengeShopPanel.Show();

    /// <summary>For testing: resets today's levels until the game is closed. No button calls it.</summary>
    public void TestClearLevel() => Profile.saveFinalChallengeI = -1;

    public override void OnClose() => GoBack();

    /// <summary>Midnight may have passed on the screen that was open.</summary>
    public override void OnReturn() => Init();

    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        Profile.gameMode = GameMode.终极试炼;
        StartRoutine(Midnight.Watch(Init));
    }

    private void LightRoad(int roadIndex)
    {
        if (roadIndex >= roads.Length) return;
        var road = roads[roadIndex];
        road.color = road.color.WithAlpha(0);
        Tween.Fade(road, 1, RoadFadeSeconds).Unscaled().OnDone(() => SoundManager.Play($"mountain.lamp{roadIndex + 2}"));
        SoundManager.Play("mountain.road");
    }
}
