namespace Game.Screens;

/// <summary>The map of the second story.</summary>
public sealed class SelectLKLevelPanel : StoryMap<SelectLKLevelPanel>
{
    public override StoryLine Story => StoryLine.Rok;

    public static void Show() => Open().Init();

    public void OnClickToElite() => ElitePanel.Show();

    public override void OnClose() => GoBack();

    protected override void SelectPlanet(PlanetItem_LevelPanel planet) => planet.RefreshPanelForLK();
    protected override void PrepareLevel(LevelItem level) => level.OnClickToLevelPreparePanelByLK();
}
