namespace Game.Screens;

/// <summary>All planets of the first story at a glance.</summary>
public sealed class SelectChapterPanel : UPanelBase<SelectChapterPanel>
{
    /// <summary>The overview counts seven levels to a planet, the map five.</summary>
    private const int LevelsPerPlanet = 7;

    public PlanetItem_ChapterPanel[] planetItems = [];

    public static void Show() => Open().RefreshPanel();

    public void Init() => RefreshPanel();

    public override void OnClose() => GoBack();

    private void RefreshPanel()
    {
        DataManager.Instance.curPlanet = (DataManager.Instance.savePassChapterI + 1) / LevelsPerPlanet;
        foreach (var planet in planetItems) planet.Init();
    }
}
