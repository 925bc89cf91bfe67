namespace Game.Screens;

/// <summary>The map of the first story, with the rewards for its stars.</summary>
public sealed partial class SelectLevelPanel : StoryMap<SelectLevelPanel>
{
    private const int StarsPerPlanet = 3 * levelNumPerChapter;

    public override StoryLine Story => StoryLine.Feyn;

    public static void Show() => Open().Init();

    public override void Init()
    {
        // The map may have been left with a box of another planet open.
        boxPanel.Object.Hide();
        base.Init();
        obj_video.SetActive(FreeVideo.IsOffered(VideoWatchPos.SelectLevelPanel));
        obj_gift.SetActive(UDataSupport.Instance.GetItemCount((int)ItemIdEnum.成长礼包) <= 0);
        CheckPoint();
    }

    public override void RefreshPanel()
    {
        CheckLumaronGift();
        base.RefreshPanel();
        RefreshStars();
    }

    public override void OnClose()
    {
        if (boxPanel.Object.ActiveSelf)
        {
            boxPanel.Object.Hide();
            return;
        }
        GoBack();
    }

    protected override void SelectPlanet(PlanetItem_LevelPanel planet) => planet.RefreshPanel();
    protected override void PrepareLevel(LevelItem level) => level.OnClickToLevelPreparePanel();
}
