namespace Game.Screens;

/// <summary>The title screen: the first screen of the game, to which lobby and battle can lead back.</summary>
public sealed partial class MainPanel : UPanelBase<MainPanel>
{
    private const string ConsentKey = "AgreePrivatePolicy";
    private const string ConsentRequestedKey = "HasShowUserPolicy";
    private const string ConsentNotice = "请阅读并勾选下方的游戏许可服务协议及隐私保护指引，即可进入游戏";
    private const int FirstHeroSlot = 4;
    private const int MinutesBetweenRequests = 2;

    public Text txt_userId;
    public SceneObject moreGameBtn;
    public SceneObject obj_cdKey;
    public SceneObject invationBtn;
    public SceneObject btn_activity;
    public SceneObject btn_help;
    public SceneObject obj_oppo;
    public SceneObject legalObj;
    /// <summary>For developers: items that make the player strong at once.</summary>
    public RewardAttr[] topPower = [];

    private DateTime lastGetPackageTime;

    /// <summary>Counts as agreed as long as the player was never asked.</summary>
    public static bool AgreePrivetePolicy
    {
        get => UPlayerUtils.GetInt(ConsentKey, 1) == 1;
        set => Saved.SetFlag(ConsentKey, value);
    }

    public static void Show()
    {
        Open().Init();
    }

    public void Init()
    {
        var profile = DataManager.Instance;
        Log.PrintsInfo |= UIHelp.Instance!.IsDebug;
        txt_userId.text = USDKUtils.UUser.UID;
        Log.Info($"quality {DeviceQualitySettings.level}");
        moreGameBtn.SetActive(USDKUtils.UCommon.HaveMoreGame);
        UIModelSceneManager.Instance?.obj_totalModel?.Hide();
        obj_cdKey.SetActive(UIHelp.isIOS ? profile.IsCode : (UIHelp.IsTestChannel || HasService("codeService")));
        DeliverOrders(profile);
        profile.pvpHelper.LoginRewardData();
        ReadRankingLength(profile);
        invationBtn.SetActive(HasService("inviteService") && IsInvitationTime());
        btn_activity.SetActive(PublisherPages.Has(PublisherPages.News));
        btn_help.SetActive(PublisherPages.Has(PublisherPages.Help));
        obj_oppo.SetActive(USDKUtils.UChannelID.IsOppo);
        if (USDKUtils.UChannelID.IsOppo) OPPOSpecialPanel.Show();
        RequestConsent();
        RefreshLegalToogle();
    }

    public void RefreshLegalToogle() => legalObj.SetActive(AgreePrivetePolicy);

    public void OnClickToStartGame()
    {
        if (!AgreePrivetePolicy)
        {
            Tip.Show(ConsentNotice);
            return;
        }
        if (!HasServerTime(DataManager.Instance)) return;
        if (Preferences.CanSave) EnterGame();
        else PushPanel.Ask("存档无法写入，退出游戏后本次进度将会丢失。仍要开始吗？", EnterGame);
    }

    /// <summary>The title has no currency bar, which leads to the shop.</summary>
    public override void OnReturn() => UPanelManager.Instance!.HidePanel<CurrencyPanel>();

    private void EnterGame()
    {
        var profile = DataManager.Instance;
        DravoLog.Log("########ENTER");
        UPanelManager.Instance!.HidePanel<MainPanel>();
        var startTime = USDKUtils.UCommon.StartTime;
        DravoLog.Log("########CloseMain", profile.savePassChapterI, startTime, startTime.Ticks);
        if (!profile.IsNewPlayer)
        {
            DravoLog.Log("########OtherChapters", profile.savePassChapterI);
            // The player may have quit the game before the experience bar of a result was full.
            PlayerExperience.LevelUpFully();
            SelectRolePanel.Show();
            return;
        }
        DravoLog.Log("########FIRSTSTART");
        StartFirstLevel(profile);
    }

    /// <summary>A new player goes straight into the first level, with one hero.</summary>
    private void StartFirstLevel(DataManager profile)
    {
        profile.curPlayerI = FirstHeroSlot;
        profile.SaveSelectRoleTeamIds([new PVPRoleId(pos: 0, (int)profile.GetPlayerItemId(FirstHeroSlot), skinIndex: 0)]);
        profile.gameMode = GameMode.剧情;
        profile.selectChapterI = 0;
        profile.selectPlanetI = 0;
        profile.curLevelDataItem = ConfigData.Instance.GetStageProductConfigByLevel("普通关卡", profile.selectChapterI + 1);
        LoadingPanel.EnterBattle();
    }

    /// <summary>Returns false, with a notice, if the game started without the server's time; its data is then requested again.</summary>
    private bool HasServerTime(DataManager profile)
    {
        var startTime = USDKUtils.UCommon.StartTime;
        if (startTime != profile.ServeTime) return true;
        DravoLog.Log("start time", startTime, startTime.Ticks);
        Tip.Show("网络未连接，请连接网络开始游戏");
        var now = Time.Clock.Now;
        if ((now - lastGetPackageTime).Minutes < MinutesBetweenRequests) return false;
        USDKUtils.UCommon.getPacksData(callback: null);
        lastGetPackageTime = now;
        return false;
    }

    private static void DeliverOrders(DataManager profile)
    {
        DravoLog.Log("gift count ", profile.gift.Count);
        MissionorderInterface.Instance!.DelyDealMission();
        if (UIHelp.is_Black) BlackListPanel.Show();
        if (profile.gift.Count == 0) return;
        DravoLog.Log("GetMissionGift ", profile.GetMissionGift);
        if (profile.GetMissionGift == 0)
        {
            MissionOrderPanel.Show();
            return;
        }
        profile.gift.Clear();
        profile.SaveMissionOrder();
    }

    /// <summary>Whether the address of a service is configured.</summary>
    private static bool HasService(string name) => USDKUtils.UServerData.GetServerParamS(name, "") != "";

    private static void ReadRankingLength(DataManager profile)
    {
        if (!profile.isUpData || ShowGiftBox.Instance is not { } giftBox || !giftBox.IsShowWolrdRank()) return;
        profile.isUpData = false;
        profile.pvpHelper.maxNum = giftBox.GetMaxNum();
    }

    private static bool IsInvitationTime()
    {
        if (UIHelp.isIOS || USDKUtils.UUser.UID == "") return false;
        var today = Time.Clock.Now.Date;
        var serverData = ServerDataControl.instance!;
        return today >= serverData.InvationStartTime && today <= serverData.InvationEndTime;
    }

    private static void RequestConsent()
    {
        if (Saved.Flag(ConsentRequestedKey) && AgreePrivetePolicy) return;
        Saved.SetFlag(ConsentRequestedKey, true);
        UserPolicyPanel.Open();
    }
}
