namespace Game.Screens;

/// <summary>One of the resource levels: its rewards, the runs that are left today, and the team.</summary>
public sealed class curResPanel : Component
{
    public GameMode curModel;
    public ResChallengeType type;
    public Transform ResItemParent;
    /// <summary>Covers the start button when no run is left today.</summary>
    public SceneObject obj_over;
    /// <summary>The button that buys the full reward with diamonds.</summary>
    public SceneObject btn_oneKey;
    public Text RemindNumTxt;
    public SceneObject txt_Reward;
    public SceneObject obj_video;
    public TeamPick team;
    public GuideInfo guideMission;

    /// <summary>The rewards, from that of a short run to that of a full one.</summary>
    public List<RewardAttr> listReward { get; private set; } = [];
    public List<ResReward> listItem { get; } = [];

    private static DataManager Profile => DataManager.Instance;

    private GiftBoxPathEnum GiftBoxPath => curModel switch
    {
        GameMode.经验 => GiftBoxPathEnum.Path_ExpPanel,
        GameMode.金币 => GiftBoxPathEnum.Path_CoinPanel,
        _ => GiftBoxPathEnum.Path_CrstalPanel,
    };

    /// <summary>A step of <see cref="ModeTutorial"/>. The steps of the gold run in <see cref="MissionTutorial"/> have the same numbers.</summary>
    private int TutorialStep
    {
        get => curModel switch { GameMode.经验 => Profile.guideExpLevel, GameMode.金币 => Profile.guideMission, _ => Profile.guideMatLevel };
        set
        {
            if (curModel == GameMode.经验) Profile.guideExpLevel = value;
            else if (curModel == GameMode.金币) Profile.guideMission = value;
            else Profile.guideMatLevel = value;
        }
    }

    protected override void OnEnabled() => Init();

    public void Init()
    {
        listReward = Profile.GetRecReward((int)type, PlayerExperience.Level);
        InitItem();
        CheckAdd(hasBonus: false);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        obj_video.SetActive(FreeVideo.IsOffered(VideoWatchPos.ResLevelAdd));
        var remainingRuns = ResourceRun.RemainingRuns(type);
        RemindNumTxt.text = $"{remainingRuns}/{Profile.ResCanChallengeTimesPerDay}";
        obj_over.SetActive(remainingRuns <= 0);
        NextButton.GreyOut(btn_oneKey, remainingRuns <= 0);
        team.RefreshCurHeroInfo();
        if (TutorialStep == ModeTutorial.Start) Hint.Show(guideMission, () => TutorialStep = ModeTutorial.Done);
        if (!UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPath);
    }

    /// <summary>Sets whether the next reward has the bonus for a video. A bonus that isn't used before the player leaves is lost.</summary>
    public void CheckAdd(bool hasBonus)
    {
        txt_Reward.SetActive(hasBonus);
        ResourceRun.SetVideoBonus(type, hasBonus);
    }

    public void InitItem() => ResLevelPreparPanel.Instance!.rewardItem.ShowAll(listReward, listItem, ResItemParent);

    public void OnclickWatchVideo() => Profile.ShowAdAndVideo((int)VideoWatchPos.ResLevelAdd, () =>
    {
        CheckAdd(hasBonus: true);
        Tip.Show("奖励提升20%!", UPanelManager.SuccessSound);
    });

    public void ShowResult() => ResModelResultPanel.Show(isSuccess: false);
    public void ShowWinResult() => ResModelResultPanel.Show(isSuccess: true);

    public void OnclickStartGame()
    {
        if (!ResourceRun.CheckRemainingRuns(type)) return;
        ResourceRun.CountRun(type);
        if (!USDKUtils.UCommon.IsHaveInternet)
        {
            RefreshPanel();
            Tip.Show("请连接网络");
            return;
        }
        ResourceRun.CountMission(type);
        UPanelManager.Instance!.HidePanel<ResLevelPreparPanel>();
        LoadingPanel.EnterBattle();
    }
}
