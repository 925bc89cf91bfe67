namespace Game.Screens;

/// <summary>The ranked lobby: the player's team and division, and the way to the next fight.</summary>
public sealed partial class PVPPreparePanel : UPanelBase<PVPPreparePanel>
{
    private const float RankingDelaySeconds = 1;
    private const float OfferDelaySeconds = 0.6f;

    public SceneObject obj_startBtn;
    public Image img_duanWei;
    public Text txt_curDivision;
    /// <summary>The progress through the division, and the next division.</summary>
    public Image img_jindu;
    public Text txt_jingyan;
    public Image img_next;
    /// <summary>The player's card on this screen, and the large one that opens with a click.</summary>
    public PlayerDetailInfoPanel curInfo;
    public PlayerDetailInfoPanel playerDetailInfo;
    public RankPanel rankPanel;
    public ZhanBao zhanBao;
    public CreatePvpNickName createPvpNickName;
    public SceneObject obj_paiHangBtn;
    public SceneObject obj_rewardBtn;
    public SceneObject obj_rewardPoint;
    public SceneObject obj_zhanBaoBtn;
    public SceneObject obj_rewardDetail;
    /// <summary>Light around the badge, at the first visit of a day and after a promotion.</summary>
    public SceneObject obj_effect;
    public SceneObject obj_Refresh;
    public RankItem[] robotInfo = [];

    /// <summary>Whether the last fight was lost.</summary>
    public bool isLose { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static PVPHelper Pvp => Profile.pvpHelper;
    private static UPanelManager Screens => UPanelManager.Instance!;

    public static void Show(bool isLose)
    {
        var panel = Open();
        panel.isLose = isLose;
        panel.Init();
    }

    /// <summary>Requests the ranking once per start of the game. After each fight the result screen requests it.</summary>
    public void Init()
    {
        obj_Refresh.SetActive(Profile.isGetPvp);
        obj_startBtn.SetActive(!Profile.isGetPvp);
        if (!Profile.isGetPvp)
        {
            RefreshPanel();
            return;
        }
        Profile.isGetPvp = false;
        Pvp.GetPvpData(() =>
        {
            obj_Refresh.Hide();
            // The player may have left before the answer came.
            if (Object.ActiveInTree) RefreshPanel();
        });
    }

    public void RefreshPanel()
    {
        SetInitialScore();
        obj_piPeiBtn.Hide();
        // The player may have chosen a name on another screen.
        createPvpNickName.Object.Hide();
        if (USDKUtils.UUser.IsNicknameMofifed && Profile.PVPRename != 0) ShowTeamPanel();
        else createPvpNickName.Show(RefreshPanel, isRole: false, isChange: false);
        ShowPlayer();
        OfferPvpGift();
        CancelCalls(nameof(RefreshRankPanel));
        CallLater(nameof(RefreshRankPanel), RankingDelaySeconds);
        Tool.RunDelayed(this, OfferLoseGift, OfferDelaySeconds, isIgnoreTimeScale: false);
    }

    public void RefreshRankPanel() => rankPanel.CheckRankPanel();

    public void ShowTeamPanel()
    {
        playerDetailInfo.Object.Hide();
        obj_startBtn.Show();
        obj_piPeiBtn.Hide();
        var hasFought = Profile.PVPTotalTimes != 0;
        foreach (var button in (SceneObject[])[obj_paiHangBtn, obj_rewardBtn, obj_zhanBaoBtn]) button.SetActive(hasFought);
        obj_rewardPoint.SetActive(CanClaimDivisionReward);
        AddEmptyTeam();
        ShowTeam();
        PlayBadgeEffect();
        var hasFirstFightHint = Profile.guideFirstPVP is RankedTutorial.Fight or RankedTutorial.GoBack;
        if (hasFirstFightHint || Profile.guidePVP == RankedTeamTutorial.Fight)
        {
            StartRoutine(RefreshGuidePage());
        }
    }

    /// <summary>Closes what is open over the screen first.</summary>
    public override void OnClose()
    {
        if (ChangeHeadIcon.CloseIfOpen()) return;
        SceneObject[] popUps = [playerDetailInfo.Object, rankPanel.Object, zhanBao.Object, obj_rewardDetail];
        if (Array.Find(popUps, static popUp => popUp.ActiveSelf) is { } openPopUp) openPopUp.Hide();
        else if (obj_piPeiBtn.ActiveSelf) StopWaiting();
        else GoBack(destroyOnHide: true);
    }

    public override void OnReturn() => RefreshPanel();

    /// <summary>Sets the mode again, because the player may have chosen another one before coming here.</summary>
    protected override void _OnEnable()
    {
        Profile.gameMode = GameMode.PVP;
        Profile.pvpType = PVPType.普通;
        Screens.HidePanel<CurrencyPanel>();
    }

    /// <summary>Leaves the screen when the network is lost.</summary>
    protected override void Update()
    {
        if (USDKUtils.UCommon.IsHaveInternet) return;
        Tip.Show("网络中断，请重新连接");
        GoBack(destroyOnHide: true);
    }

    /// <summary>Gives the usual starting score to a player who chose a name on another screen.</summary>
    private static void SetInitialScore()
    {
        if (!Profile.isChangeName || Profile.isHaveAddScore) return;
        Profile.isHaveAddScore = true;
        RankedScore.Current = RankedScore.InitialScore;
    }

    private void ShowPlayer()
    {
        var division = Pvp.CurDivision;
        var score = RankedScore.Current;
        ImageUtil.SetSprite(img_duanWei, DivisionBadge.Large(division));
        txt_curDivision.text = Profile.GetDivisionTxt(division, isLoading: false);
        img_jindu.fillAmount = Pvp.CheckExp(score);
        var isHighest = division == Division.王者;
        txt_jingyan.text = isHighest ? "" : Texts.Of(Pvp.GetDivisionLimitScore(division + 1));
        img_next.Object.SetActive(!isHighest);
        if (!isHighest) ImageUtil.SetSprite(img_next, Profile.GetDivisionSprite(division + 1));
        rankPanel.RankPlayers();
        curInfo.Show();
    }

    private void PlayBadgeEffect()
    {
        var isShown = Profile.isUpDivison || Profile.isTodayFirstIn;
        obj_effect.SetActive(isShown);
        if (!isShown) return;
        Profile.isTodayFirstIn = false;
        Profile.isUpDivison = false;
        SoundManager.Play("ranked.gong");
    }
}
