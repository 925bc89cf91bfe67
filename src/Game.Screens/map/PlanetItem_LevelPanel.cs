namespace Game.Screens;

/// <summary>A planet of the map, with the way through its five levels.</summary>
public sealed class PlanetItem_LevelPanel : Component
{
    private const float UnselectedScale = 0.46f;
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
    private IStoryMap Map => GetInParents<IStoryMap>(withHidden: true)!;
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
        SelectPlanet();
        SelectLevelPanel.Instance!.GuideToNextLevel(this);
    }

    public void RefreshPanelForLK() => SelectPlanet();

    public void HideLevelItemHightLightBg()
    {
        foreach (var level in curPlanetLevelItems) level.highLightBg.Hide();
    }

    /// <summary>Shows this planet, and selects the level to play on it.</summary>
    private void SelectPlanet()
    {
        Map.Story.SelectedPlanet = planetI;
        RefreshLevels();
        foreach (var planet in Map.Planets) planet.SetSelected(planet == this);
        HideLevelItemHightLightBg();
        SelectNextLevel(Map.Story);
        Map.RefreshPanel();
    }

    private void RefreshLevels()
    {
        if (curPlanetLevelItems.Count == 0)
        {
            foreach (var slot in tf_levelItemParent)
            {
                var item = Map.LevelButton.Object.Copy(slot);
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

    private void SetSelected(bool isSelected)
    {
        obj_select.SetActive(isSelected);
        obj_chapterPanel.SetActive(isSelected);
        Tween.KillAll(globe);
        Tween.Scale(globe, isSelected ? 1 : UnselectedScale, GrowSeconds).Eased(Ease.OutCubic).Unscaled();
    }

    private void SelectNextLevel(StoryLine story)
    {
        if (planetI > Profile.curPlanet)
        {
            Profile.gameDiffculty = GameDiffculty.easy;
            story.SelectLevel(FirstLevel);
            return;
        }
        // PassedLevel counts from 0, levelId from 1.
        var nextLevel = planetI < Profile.curPlanet ? curPlanetLevelItems[^1]
            : curPlanetLevelItems.Find(level => level.levelId == story.PassedLevel + 2);
        if (nextLevel == null) return;
        nextLevel.highLightBg.Show();
        story.SelectLevel(nextLevel.levelId);
    }
}
