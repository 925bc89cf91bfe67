namespace Game.Screens;

/// <summary>Rewards of a partner shop for starting the game from its game center.</summary>
public sealed class OPPOSpecialPanel : UPanelBase<OPPOSpecialPanel>
{
    /// <summary>For testing: behaves as if the game was started from the game center.</summary>
    public bool test;
    public OppoItem[] oppoItems = [];
    public RewardAttr[] dayRewards = [];
    public SceneObject[] obj_GetRewards = [];
    public SceneObject obj_HaveGetBtn;

    public bool IsFromGameCenter => test || USDKUtils.UCommon.isFormGameCenter();

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().Init();

    public void Init()
    {
        DravoLog.Log("是否来自游戏中心启动:" + USDKUtils.UCommon.isFormGameCenter());
        for (var i = 0; i < oppoItems.Length; i++) oppoItems[i].Init(i);
        if (IsFromGameCenter) CheckGetDayReward();
        CheckObj();
        obj_HaveGetBtn.SetActive(Profile.isGetOppoSevenDayReward);
    }

    public void CheckGetDayReward()
    {
        if (Profile.isGetDayRewardOppo) return;
        Profile.isGetDayRewardOppo = true;
        RewardPopUp.Give(dayRewards);
    }

    public void CheckObj()
    {
        foreach (var mark in obj_GetRewards) mark.SetActive(Profile.isGetDayRewardOppo);
    }

    public void OnClickToOppo()
    {
        DravoLog.Log("进入游戏中心");
        USDKUtils.UCommon.launchGameCenter();
    }

    public void OnClickGetSevenDay()
    {
        if (Array.Find(oppoItems, static cell => cell.index == Profile.OppoCurSevendayIndex) is not { } todayItem) return;
        todayItem.OnClickToGet();
        Init();
    }

    public override void OnClose() => HidePanelSelf();
}
