namespace Game.Screens;

/// <summary>The stars of the planet that is shown, and the three boxes that they open.</summary>
public sealed partial class SelectLevelPanel
{
    public BoxPanel boxPanel;
    public Image img_starTiao;
    public Text txt_stars;
    public StarBox[] img_box = [];

    public void OnClickBoxItem(int index) => boxPanel.OnClickBox(index);

    public void RefreshBox()
    {
        for (var i = 0; i < img_box.Length; i++) img_box[i].Refresh(i, img_starTiao.fillAmount);
        RefreshLevelPoint();
    }

    public void RefreshLevelPoint()
    {
        foreach (var planet in planetItems) planet.obj_redPoint?.SetActive(Profile.CheckCanGetBox(planet.planetI));
    }

    private void RefreshStars()
    {
        var stars = StoryLine.Feyn.Stars.Skip(Profile.selectPlanetI * levelNumPerChapter).Take(levelNumPerChapter).Sum();
        img_starTiao.fillAmount = (float)stars / StarsPerPlanet;
        txt_stars.text = $"{stars}<color=#B9C7F2>/{StarsPerPlanet}</color>";
        RefreshBox();
    }
}
