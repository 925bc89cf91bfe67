namespace Game;

/// <summary>What else can be had on the map: free videos, and a hero for each half of the story.</summary>
public sealed partial class SelectLevelPanel
{
    private static readonly string[] HeroPromises = ["通关第三章，解锁霍瑞卢玛隆", "通关第六章，解锁塔维洛斯"];

    public SceneObject obj_watchVideoRedPoint;
    public Text txt_videoContent;
    public SceneObject obj_video;
    public SceneObject obj_gift;
    public List<SceneObject> obj_LumaronGift = [];
    public List<Text> txt_Content = [];

    public void CheckPoint() => FreeVideo.Refresh(obj_watchVideoRedPoint, txt_videoContent);

    public void OnClickToWatchVideo() => FreeVideo.Watch(CheckPoint);

    public void OnCilckToBuyGift(int index) => GiftPanel.Show(index, null);

    public void CheckLumaronGift()
    {
        var next = NextHero();
        for (var i = 0; i < obj_LumaronGift.Count; i++)
        {
            obj_LumaronGift[i].SetActive(i == next);
            if (i == next) txt_Content[i].text = IsDue(Profile.lumaronRewards[i].lumaronReward) ? "可领取" : HeroPromises[i];
        }
    }

    public void OnClickGetLumaron()
    {
        if (NextHero() is not (>= 0 and var next)) return;
        var gift = Profile.lumaronRewards[next].lumaronReward;
        if (!IsDue(gift))
        {
            UPanelManager.Instance!.ShowTips("未达到要求");
            return;
        }
        UDataSupport.Instance.AddItemCount(gift.itemId, gift.num);
        gift.isGetReward = true;
        GetNewPanel.Show(new List<RewardAttr> { new(gift.itemId, gift.num) }, null);
        CheckLumaronGift();
    }

    /// <summary>The first hero who wasn't taken yet; -1 when both are there.</summary>
    private int NextHero()
    {
        for (var i = 0; i < obj_LumaronGift.Count; i++)
        {
            if (!Profile.lumaronRewards[i].lumaronReward.isGetReward) return i;
        }
        return -1;
    }

    private static bool IsDue(LumaronRewardInfo gift) => Profile.savePassChapterI + 1 >= gift.passChapter;
}
