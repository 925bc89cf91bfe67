namespace Game.Screens;

/// <summary>The red points of the lobby's buttons.</summary>
public sealed partial class SelectRolePanel
{
    private const int AnniversaryDays = 5;

    public SceneObject obj_freeRedPoint;
    public SceneObject obj_fuliRedPoint;
    public SceneObject obj_mailRedPoint;
    public SceneObject obj_pickRedPoint;
    public SceneObject obj_pickCardRedPoint;
    public SceneObject obj_dayMisssionRedPoint;
    public SceneObject obj_activityRedPoint;
    public SceneObject obj_AnniversPoint;
    public SceneObject obi_newYearredPoint;
    public SceneObject obj_watchVideoRedPoint;
    public Text txt_videoContent;

    /// <summary>Whether today's sign-in reward is ready.</summary>
    private static bool CanSignIn => SignReward.CanSignToday;

    public void CheckPoint()
    {
        Profile.pvpHelper.LoginRewardData(() =>
        {
            if (this.Exists() && Object.ActiveInTree) CheckPoint();
        });
        obj_freeRedPoint.SetActive(USDKUtils.UPay.TotalPay > 0 && !IsOwned((int)ItemIdEnum.首充免费奖励礼包));
        obj_fuliRedPoint.SetActive(WelfareRewards.IsAnyReady);
        obj_mailRedPoint.SetActive(EmailPanel.HasRewards);
        obj_pickRedPoint.SetActive(CanDraw());
        obj_pickCardRedPoint.SetActive(Profile.IsFreeCard || Profile.IsFreeFiveCards);
        obj_dayMisssionRedPoint.SetActive(Profile.HasMissionReward);
        obj_activityRedPoint.SetActive(Profile.listBoLanZhuo.Exists(step => step is { isGet: 0, isHave: 1 }));
        obj_AnniversPoint.SetActive(HasAnniversaryReward());
        obi_newYearredPoint.SetActive(NewYearLoginUI.CanTodayLogin());
        FreeVideo.Refresh(obj_watchVideoRedPoint, txt_videoContent);
    }

    private static bool CanDraw()
        => Profile.IsFreeNormal || Profile.IsFreeSpeciual || IsOwned((int)ItemIdEnum.普通抽卡券) || IsOwned((int)ItemIdEnum.高级抽卡券);

    private static bool HasAnniversaryReward()
        => Profile.getAnniverSevenDayTotalTime < Math.Min(Profile.curAnniverSevenDayIndex, AnniversaryDays)
            || Profile.listAnnivers.Exists(step => step.isGet == 0 && (step.isHave == 1 || Profile.anniversaryMoney >= step.needMoney));
}
