namespace Game.Screens;

/// <summary>A reward of an event: for a paid step, for a number of spent diamonds, or for a day.</summary>
public sealed class ActivityItem : Component
{
    private const string AlreadyClaimedMessage = "您已领取过该奖励";

    public RewardItem itemImage;
    /// <summary>The condition for the reward.</summary>
    public Text itemName;
    public SceneObject point;
    public SceneObject IsRecieve;
    public SceneObject animIsGet;
    public Image? Image_Mask;

    public ActivityInfo curInfo { get; private set; }
    /// <summary>True for a step of the daily recharge, false for one of the hero's gift.</summary>
    public bool isActivity { get; private set; }
    public SevenDayAttr sevenDay { get; private set; }
    public bool IsReady => curInfo is { isHave: >= 1, isGet: 0 };

    private static DataManager Profile => DataManager.Instance;

    public void Init(bool isActivity, ActivityInfo info)
    {
        this.isActivity = isActivity;
        Init(info);
    }

    public void Init(ActivityInfo info)
    {
        curInfo = info;
        Show(info.rewards[0], IsReady, info is { isHave: >= 1, isGet: 1 });
    }

    public void Init(SevenDayAttr attr)
    {
        sevenDay = attr;
        var day = Profile.curAnniverSevenDayIndex;
        var claimedDays = Profile.getAnniverSevenDayTotalTime;
        Show(attr.rewardAttrs[0], claimedDays < attr.id && day == attr.id, claimedDays >= attr.id);
    }

    /// <summary>Claims a step of the recharge or of the hero's gift.</summary>
    public void OnclickItem()
    {
        if (curInfo.isGet == 1) Tip.Show(AlreadyClaimedMessage);
        else if (curInfo.isHave == 0) Tip.Show("您不具备领取的资格,请前往充值或明天再来");
        else ClaimReward();
    }

    public void ClaimReward()
    {
        curInfo.isGet = 1;
        if (isActivity)
        {
            Profile.SetAcitvityData(curInfo);
            ActivityPanel.Instance!.CheckEveryDayReward(curInfo.rewards[0], curInfo);
            ActivityPanel.Instance!.CheckValue(curInfo.ActivityID * ActivityPanel.ProgressPerStep);
        }
        else
        {
            Profile.SetBoLanZhuoGiftData(curInfo);
            RewardPopUp.Give(curInfo.rewards);
            BoLanZhuoGiftPanel.Instance!.CheckValue(curInfo.ActivityID * BoLanZhuoGiftPanel.ProgressPerStep);
        }
        Init(curInfo);
    }

    /// <summary>Claims a reward for spent diamonds.</summary>
    public void OnClick()
    {
        if (curInfo.isGet == 1)
        {
            Tip.Show(AlreadyClaimedMessage);
        }
        else if (curInfo.isHave == 0)
        {
            Tip.Show("您不具备领取资格");
        }
        else
        {
            curInfo.isGet = 1;
            Profile.SetAnniverData(curInfo);
            RewardPopUp.Give(curInfo.rewards);
            AnniversaryPanel.Instance!.RefreshDiamond();
        }
    }

    /// <summary>Claims a day of the anniversary.</summary>
    public void OnClickSeven()
    {
        var day = Profile.curAnniverSevenDayIndex;
        var claimedDays = Profile.getAnniverSevenDayTotalTime;
        if (claimedDays >= sevenDay.id)
        {
            Tip.Show(AlreadyClaimedMessage);
        }
        else if (day != sevenDay.id)
        {
            Tip.Show("不具备领取资格");
        }
        else
        {
            Profile.getAnniverSevenDayTotalTime = claimedDays + 1;
            RewardPopUp.Give(sevenDay.rewardAttrs);
            AnniversaryPanel.Instance!.RefreshSevenItem();
        }
    }

    private void Show(RewardAttr reward, bool isReady, bool isClaimed)
    {
        itemImage.Init(reward, "", scaleToSize: false);
        point.SetActive(isReady);
        animIsGet.SetActive(isReady);
        IsRecieve.SetActive(isClaimed);
        Image_Mask?.Object.SetActive(!isReady);
    }
}
