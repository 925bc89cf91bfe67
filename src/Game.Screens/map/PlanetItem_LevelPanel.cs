namespace Game.Screens;

/// <summary>A planet of the map, with the way through its five levels.</summary>
public sealed class PlanetItem_LevelPanel : Component
{
    private const float FarScale = 0.46f;
    private const float GrowSeconds = 0.35f;

    public int planetI;
    /// <summary>Small while another planet is shown.</summary>
    public Transform globe;
    public SceneObject obj_lock;
    public SceneObject obj_normal;
    public SceneObject obj_hard;
    public Transform[] tf_levelItemParent = [];
    public SceneObject obj_select;
    public SceneObject obj_chapterPanel;
    /// <summary>Shown when a star box of the planet can be opened.</summary>
    public SceneObject? obj_redPoint;

    public List<LevelItem> curPlanetLevelItems { get; } = [];

    private static DataManager Profile => DataManager.Instance;
    private IStoryMap Map => GetInParents<IStoryMap>(true)!;
    private int FirstLevel => planetI * SelectLevelPanel.levelNumPerChapter + 1;

    public void Init()
    {
        var isLocked = planetI > Profile.curPlanet;
        obj_lock.SetActive(isLocked);
        obj_redPoint?.SetActive(!isLocked && Map.Story == StoryLine.Feyn && Profile.CheckCanGetBox(planetI));
        var isHard = Profile.gameDiffculty == GameDiffculty.hard;
        obj_hard.SetActive(isHard);
        obj_normal.SetActive(!isHard);
    }

    public void OnClickToSelect(bool isLuoke)
    {
        if (obj_lock.ActiveSelf) return;
        if (isLuoke) RefreshPanelForLK();
        else RefreshPanel();
        Map.ScrollTo(planetI);
    }

    public void RefreshPanel()
    {
        Choose();
        SelectLevelPanel.Instance!.GuideToNextLevel(this);
    }

    public void RefreshPanelForLK() => Choose();

    public void HideLevelItemHightLightBg()
    {
        foreach (var level in curPlanetLevelItems) level.highLightBg.Hide();
    }

    /// <summary>Shows this planet, and selects the level to play on it.</summary>
    private void Choose()
    {
        Map.Story.Planet = planetI;
        RefreshLevels();
        foreach (var planet in Map.Planets) planet.ShowWay(planet == this);
        HideLevelItemHightLightBg();
        ChooseLevel(Map.Story);
        Map.RefreshPanel();
    }

    private void RefreshLevels()
    {
        if (curPlanetLevelItems.Count == 0)
        {
            foreach (var place in tf_levelItemParent)
            {
                var item = Map.LevelButton.Object.Copy(place);
                item.Transform.LocalPosition = default;
                item.Show();
                curPlanetLevelItems.Add(item.Get<LevelItem>()!);
            }
        }
        for (var i = 0; i < curPlanetLevelItems.Count; i++)
        {
            if (Map.Story == StoryLine.Rok) curPlanetLevelItems[i].RefreshLk(FirstLevel + i);
            else curPlanetLevelItems[i].Refresh(FirstLevel + i);
        }
    }

    private void ShowWay(bool isShown)
    {
        obj_select.SetActive(isShown);
        obj_chapterPanel.SetActive(isShown);
        Tween.KillAll(globe);
        Tween.Scale(globe, isShown ? 1 : FarScale, GrowSeconds).Eased(Ease.OutCubic).Unscaled();
    }

    private void ChooseLevel(StoryLine story)
    {
        if (planetI > Profile.curPlanet)
        {
            Profile.gameDiffculty = GameDiffculty.easy;
            story.Choose(FirstLevel);
            return;
        }
        var next = planetI < Profile.curPlanet ? curPlanetLevelItems[^1]
            : curPlanetLevelItems.Find(level => level.levelId == story.Passed + 2);
        if (next == null) return;
        next.highLightBg.Show();
        story.Choose(next.levelId);
    }
}
