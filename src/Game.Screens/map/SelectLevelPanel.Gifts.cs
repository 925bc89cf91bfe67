namespace Game.Screens;

/// <summary>Extras on the map: free videos, and a free hero for each half of the story.</summary>
public sealed partial class SelectLevelPanel
{
    private static readonly string[] HeroUnlockHints = ["通关第三章，解锁霍瑞卢玛隆", "通关第六章，解锁塔维洛斯"];

    public SceneObject obj_watchVideoRedPoint;
    public Text txt_videoContent;
    public SceneObject obj_video;
    public SceneObject obj_gift;
    public List<SceneObject> obj_LumaronGift = [];
    public List<Text> txt_Content = [];

    private static int PassedLevelCount => Profile.savePassChapterI + 1;

    public void CheckPoint() => FreeVideo.Refresh(obj_watchVideoRedPoint, txt_videoContent);

    public void OnClickToWatchVideo() => FreeVideo.Watch(CheckPoint);

    public void OnCilckToBuyGift(int index) => GiftPanel.Show(index, null);

    public void CheckLumaronGift()
    {
        var nextGift = HeroGift.FindUnclaimed(0, obj_LumaronGift.Count);
        for (var i = 0; i < obj_LumaronGift.Count; i++)
        {
            obj_LumaronGift[i].SetActive(i == nextGift);
            if (i == nextGift) txt_Content[i].text = PassedLevelCount >= HeroGift.Of(i).passChapter ? HeroGift.ReadyText : HeroUnlockHints[i];
        }
    }

    public void OnClickGetLumaron()
    {
        var nextGift = HeroGift.FindUnclaimed(0, obj_LumaronGift.Count);
        if (nextGift >= 0 && HeroGift.Claim(nextGift, PassedLevelCount)) CheckLumaronGift();
    }
}
