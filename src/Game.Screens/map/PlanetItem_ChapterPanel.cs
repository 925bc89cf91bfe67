namespace Game.Screens;

/// <summary>A planet on the overview.</summary>
public sealed class PlanetItem_ChapterPanel : Component
{
    public int planetIndex;
    public SceneObject obj_normalPlane;
    public SceneObject obj_curPlane;

    public void Init()
    {
        var isCurrent = planetIndex == DataManager.Instance.curPlanet;
        obj_curPlane.SetActive(isCurrent);
        obj_normalPlane.SetActive(!isCurrent);
    }

    public void OnClickToSelectPlanet()
    {
        DataManager.Instance.selectPlanetI = planetIndex;
        SelectChapterPanel.Instance!.HidePanelSelf();
        SelectLevelPanel.Show();
    }
}
