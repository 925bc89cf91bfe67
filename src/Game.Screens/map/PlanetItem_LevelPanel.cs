namespace Game;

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
    /// <summary>A box can be opened here.</summary>
    public SceneObject? obj_redPoint;

    public List<LevelItem> curPlanetLevelItems { get; } = [];

    private static DataManager Profile => DataManager.Instance;
    private int FirstLevel => planetI * SelectLevelPanel.levelNumPerChapter + 1;

    public void Init()
    {
        var isLocked = planetI > Profile.curPlanet;
        obj_lock.SetActive(isLocked);
        obj_redPoint?.SetActive(!isLocked && Profile.CheckCanGetBox(planetI));
        var isHard = Profile.gameDiffculty == GameDiffculty.hard;
        obj_hard.SetActive(isHard);
        obj_normal.SetActive(!isHard);
    }

    public void OnClickToSelect()
    {
        if (obj_lock.ActiveSelf) return;
        RefreshPanel();
        SelectLevelPanel.Instance!.OnClickToSetScrollView(SelectLevelPanel.Instance.PlaceOf(planetI));
    }

    /// <summary>Makes this planet the one that is shown, and chooses the level to play on it.</summary>
    public void RefreshPanel()
    {
        var map = SelectLevelPanel.Instance!;
        Profile.selectPlanetI = planetI;
        RefreshLevels(map);
        foreach (var planet in map.planetItems) planet.ShowWay(planet == this);
        HideLevelItemHightLightBg();
        ChooseLevel();
        map.RefreshPanel();
        map.GuideToNextLevel(this);
    }

    public void HideLevelItemHightLightBg()
    {
        foreach (var level in curPlanetLevelItems) level.highLightBg.Hide();
    }

    private void RefreshLevels(SelectLevelPanel map)
    {
        if (curPlanetLevelItems.Count == 0)
        {
            foreach (var place in tf_levelItemParent)
            {
                var item = map.levelItem.Object.Copy(place);
                item.Transform.LocalPosition = default;
                item.Show();
                curPlanetLevelItems.Add(item.Get<LevelItem>()!);
            }
        }
        for (var i = 0; i < curPlanetLevelItems.Count; i++) curPlanetLevelItems[i].Refresh(FirstLevel + i);
    }

    private void ShowWay(bool isShown)
    {
        obj_select.SetActive(isShown);
        obj_chapterPanel.SetActive(isShown);
        Tween.KillAll(globe);
        Tween.Scale(globe, isShown ? 1 : FarScale, GrowSeconds).Eased(Ease.OutCubic).Unscaled();
    }

    private void ChooseLevel()
    {
        if (planetI > Profile.curPlanet)
        {
            Profile.gameDiffculty = GameDiffculty.easy;
            StoryLine.Feyn.Choose(FirstLevel);
            return;
        }
        var next = planetI < Profile.curPlanet ? curPlanetLevelItems[^1]
            : curPlanetLevelItems.Find(level => level.levelId == StoryLine.Feyn.Passed + 2);
        if (next == null) return;
        next.highLightBg.Show();
        StoryLine.Feyn.Choose(next.levelId);
    }
}
