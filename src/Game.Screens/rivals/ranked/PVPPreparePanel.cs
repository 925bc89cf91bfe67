namespace Game.Screens;

/// <summary>The ranked lobby: the own team, the division above it, and the way to the next rival.</summary>
public sealed partial class PVPPreparePanel : UPanelBase<PVPPreparePanel>
{
    private const float SecondsToRanking = 1;
    private const float SecondsToOffers = 0.6f;

    public SceneObject obj_startBtn;
    public Image img_duanWei;
    public Text txt_curDivision;
    /// <summary>The way through the division, and the one above it.</summary>
    public Image img_jindu;
    public Text txt_jingyan;
    public Image img_next;
    /// <summary>The player's card in this room, and the large one that a press opens.</summary>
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
    /// <summary>Light around the badge, at the first visit and after a rise.</summary>
    public SceneObject obj_effect;
    public SceneObject obj_Refresh;
    public RankItem[] robotInfo = [];

    /// <summary>The last fight was lost.</summary>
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

    /// <summary>Once in a run the board is asked for; after each fight its result does so.</summary>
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
            // He may have left before the answer.
            if (Object.ActiveInTree) RefreshPanel();
        });
    }

    public void RefreshPanel()
    {
        StartScore();
        obj_piPeiBtn.Hide();
        // He may have told his name in another room.
        createPvpNickName.Object.Hide();
        if (USDKUtils.UUser.IsNicknameMofifed && Profile.PVPRename != 0) ShowTeamPanel();
        else createPvpNickName.Show(RefreshPanel, false, false);
        ShowPlayer();
        OfferPvpGift();
        CancelCalls(nameof(RefreshRankPanel));
        CallLater(nameof(RefreshRankPanel), SecondsToRanking);
        Tool.RunDelayed(this, OfferLoseGift, SecondsToOffers, false);
    }

    public void RefreshRankPanel() => rankPanel.CheckRankPanel();

    public void ShowTeamPanel()
    {
        playerDetailInfo.Object.Hide();
        obj_startBtn.Show();
        obj_piPeiBtn.Hide();
        var hasFought = Profile.PVPTotalTimes != 0;
        foreach (var door in (SceneObject[])[obj_paiHangBtn, obj_rewardBtn, obj_zhanBaoBtn]) door.SetActive(hasFought);
        obj_rewardPoint.SetActive(CanTakeDivisionReward);
        AddEmptyTeam();
        ShowTeam();
        StrikeBadge();
        if (Profile.guidePVP == 2 || Profile.guideFirstPVP is 2 or 3) StartRoutine(RefreshGuidePage());
    }

    /// <summary>What lies over the room closes first.</summary>
    public override void OnClose()
    {
        if (ChangeHeadIcon.GiveWay()) return;
        SceneObject[] parts = [playerDetailInfo.Object, rankPanel.Object, zhanBao.Object, obj_rewardDetail];
        if (Array.Find(parts, static part => part.ActiveSelf) is { } open) open.Hide();
        else if (obj_piPeiBtn.ActiveSelf) StopWaiting();
        else GoBack(destroyOnHide: true);
    }

    public override void OnReturn() => RefreshPanel();

    /// <summary>There are several doors to this room, and behind each other mode may have been chosen meanwhile.</summary>
    protected override void _OnEnable()
    {
        (Profile.gameMode, Profile.pvpType) = (GameMode.PVP, PVPType.普通);
        Screens.HidePanel<CurrencyPanel>();
    }

    /// <summary>Without a network nobody can be met.</summary>
    protected override void Update()
    {
        if (USDKUtils.UCommon.IsHaveInternet) return;
        Tip.Show("网络中断，请重新连接");
        GoBack(destroyOnHide: true);
    }

    /// <summary>Whoever chose his name elsewhere begins with the same score as all others.</summary>
    private static void StartScore()
    {
        if (!Profile.isChangeName || Profile.isHaveAddScore) return;
        Profile.isHaveAddScore = true;
        RankedScore.Now = RankedScore.AtStart;
    }

    private void ShowPlayer()
    {
        var (division, score) = (Pvp.CurDivision, RankedScore.Now);
        ImageUtil.SetSprite(img_duanWei, RankedLook.LargeBadge(division));
        txt_curDivision.text = Profile.GetDivisionTxt(division, false);
        img_jindu.fillAmount = Pvp.CheckExp(score);
        var isHighest = division == Division.王者;
        txt_jingyan.text = isHighest ? "" : Texts.Of(Pvp.GetDivisionLimitScore(division + 1));
        img_next.Object.SetActive(!isHighest);
        if (!isHighest) ImageUtil.SetSprite(img_next, Profile.GetDivisionSprite(division + 1));
        rankPanel.FindPlaces();
        curInfo.Show();
    }

    private void StrikeBadge()
    {
        var isDue = Profile.isUpDivison || Profile.isTodayFirstIn;
        obj_effect.SetActive(isDue);
        if (!isDue) return;
        Profile.isUpDivison = Profile.isTodayFirstIn = false;
        SoundManager.Play("ranked.gong");
    }
}
