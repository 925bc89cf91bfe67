using System.Numerics;

namespace Game.Screens;

/// <summary>
/// The arena. Four rivals and the player stand on steps in the order of their ranks. A win over a higher-ranked rival earns the player that
/// rank.
/// </summary>
public sealed partial class LeitaiPanel : UPanelBase<LeitaiPanel>, IHeroChoice
{
    private const int FreeRefreshCount = 5;
    private const int RefreshPrice = 50;
    /// <summary>The item id for a paid refresh in the log.</summary>
    private const int RefreshItem = (int)ItemIdEnum.擂台赛刷新;
    /// <summary>A rival's power is shown in red when it is more than this many times the player's own.</summary>
    private const float WarningPowerRatio = 1.2f;
    private static readonly Color WarningColor = new(1, 0.45f, 0.5f);

    public LeitaiItem[] rankItems = [];
    public LeitaiItem[] rivalItems = [];
    /// <summary>How many ranks a win against each rival gains.</summary>
    public Text[] gains = [];
    public Image[] rivalBac = [];
    public SceneObject rivalLoadingObj;
    /// <summary>The player's own step.</summary>
    public Transform myStep;
    public SceneObject obj_refresh;
    public Text txt_RefrshCount;
    /// <summary>The last fights, the newest first.</summary>
    public Text[] lastFights = [];
    public SceneObject obj_missionPoint;

    public int rivalIndex { get; private set; } = 2;

    /// <summary>The rivals on the screen. This is a copy: the player fights the chosen one, whatever the service sends meanwhile.</summary>
    private List<InfoOfUser> rivals = [];
    /// <summary>The positions of the steps, the highest first.</summary>
    private Vector2[] steps = [];

    private static DataManager Profile => DataManager.Instance;
    private static PVPHelper Pvp => Profile.pvpHelper;

    public int TodayRivalRefreshTime { get => Profile.TodayRivalRefreshTime; set => Profile.TodayRivalRefreshTime = value; }

    public static void Show() => Open().Init();

    public void Init()
    {
        obj_refresh.SetActive(Profile.isGetLeiTai);
        if (Profile.isGetLeiTai)
        {
            Profile.isGetLeiTai = false;
            Pvp.GetLeitai(() =>
            {
                if (!this.Exists()) return;
                obj_refresh.Hide();
                RefreshLists();
            });
        }
        else
        {
            RefreshLists();
        }
        RefreshPvpTeam();
        RefreshSelectRival();
        RefreshNews();
        changeRoleObj.Hide();
        rivalLoadingObj.Hide();
    }

    public void RefreshRank()
    {
        var ownRank = Pvp.ArenaRank;
        myRankText.text = ownRank == LeitaiRankData.NoRank ? "未上榜" : Texts.Of(ownRank);
        var topPlayers = Pvp.GetBestPlayers();
        for (var i = 0; i < Math.Min(rankItems.Length, topPlayers.Count); i++)
        {
            rankItems[i].Object.Show();
            rankItems[i].Init(topPlayers[i].rank == ownRank ? GetLocalPlayer(ownRank) : topPlayers[i]);
        }
    }

    public void RefreshRival()
    {
        ShowRefreshCount();
        rivals = [.. Pvp.GetChallengers()];
        for (var i = 0; i < rivalItems.Length; i++)
        {
            if (i >= rivals.Count)
            {
                DravoLog.Error("获取对手不足");
                continue;
            }
            rivalItems[i].Object.Show();
            rivalItems[i].Init(rivals[i]);
            var rankGain = Pvp.RanksGainedAgainst(rivals[i]);
            gains[i].Object.SetActive(rankGain > 0);
            gains[i].text = "+" + Texts.Of(rankGain);
        }
        ColorRivalPower();
        PlaceOnPodium();
    }

    public void OnCLickSelectRival(int index)
    {
        rivalIndex = index;
        RefreshSelectRival();
    }

    public void RefreshSelectRival()
    {
        for (var i = 0; i < rivalBac.Length; i++) ImageUtil.SetSprite(rivalBac[i], i == rivalIndex ? "leitaisai_bg_9" : "leitaisai_bg_8");
    }

    public void OnClickRefreshRival()
    {
        if (TodayRivalRefreshTime < FreeRefreshCount) RequestRivals();
        else PushPanel.Ask("今日免费刷新次数已经用完， 是否花费50钻石刷新对手？", OnDiamondRefresh);
    }

    public void OnDiamondRefresh()
    {
        // The question may have been answered after midnight, when refreshes are free again.
        if (TodayRivalRefreshTime >= FreeRefreshCount)
        {
            if (!UDataSupport.Instance.UseDiamond(RefreshPrice))
            {
                Tip.Show("钻石不足");
                return;
            }
            USDKUtils.ULogSender.send307ConsumeLog(UPayReason.购买物品, UConstants.DIAMOND_ID, RefreshPrice, RefreshItem,
                countAfterCost: -1, levelAfterCost: 1, USDKUtils.UCommon.TopChargePageId);
        }
        RequestRivals();
    }

    public void OnClickStart()
    {
        if (pvpTeam is not { Count: >= TeamSize })
        {
            Tip.Show("三名队员方可出战");
            return;
        }
        if (rivals.ElementAtOrDefault(rivalIndex) is not { } rival) return;
        HidePanelSelf(destroyOnHide: true);
        Pvp.SetPvpUser(rival);
        LoadingPanel.EnterBattle();
    }

    public void OnClickMissonPanel() => LeitaiMissionPanel.Show();
    public void OnClickRewardPanel() => LeitaiInfoPanel.Show(infoIndex: 1);
    public void OnClickRecoredPanel() => LeitaiInfoPanel.Show(infoIndex: 0);

    /// <summary>Closes the list of heroes first, if it is open.</summary>
    public override void OnClose()
    {
        if (changeRoleObj.ActiveSelf) OnClickHideChangeRole();
        else GoBack(destroyOnHide: true);
    }

    /// <summary>Sets the mode again, because the player may have chosen another one by way of the shop.</summary>
    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        Profile.gameMode = GameMode.PVP;
        Profile.pvpType = PVPType.擂台赛;
        StartRoutine(Midnight.Watch(() =>
        {
            ShowRefreshCount();
            RefreshNews();
        }));
    }

    public void RefreshNews()
    {
        obj_missionPoint.SetActive(LeitaiMissionPanel.HasReward);
        var fights = Profile.LeitaiResultData;
        for (var i = 0; i < lastFights.Length; i++)
        {
            lastFights[i].Transform.Parent!.Object.SetActive(i < fights.Count);
            if (i >= fights.Count) continue;
            var fight = fights[^(i + 1)];
            // Despite its name, enemyRank is the number of ranks that a victory has gained.
            var victoryText = fight.enemyRank > 0 ? "+" + Texts.Of(fight.enemyRank) : "胜";
            lastFights[i].text = fight.isSuccess ? victoryText : "负";
            lastFights[i].color = fight.isSuccess ? Palette.Green : WarningColor;
        }
    }

    protected override void _Awake()
    {
        var positions = rivalItems.Select(static rival => rival.Rect!).Append((UIRect)myStep).Select(static step => step.AnchoredPosition);
        // The steps rise from left to right.
        steps = [.. positions.OrderByDescending(static position => position.X)];
    }

    private void ShowRefreshCount()
    {
        var usedRefreshes = TodayRivalRefreshTime;
        txt_RefrshCount.text = usedRefreshes < FreeRefreshCount ? Language.Of("刷新次数:{0}/5", FreeRefreshCount - usedRefreshes) : "50钻石刷新";
    }

    /// <summary>Refreshes the rivals before the ranking, because some of them are part of it.</summary>
    private void RefreshLists()
    {
        RefreshRival();
        RefreshRank();
    }

    /// <summary>Colors the power of each rival by comparison with the player's current team.</summary>
    private void ColorRivalPower()
    {
        var ownPower = Pvp.GetLocalTotalPower();
        foreach (var (item, rival) in rivalItems.Zip(rivals))
        {
            var isMuchStronger = rival.power > WarningPowerRatio * ownPower;
            item.playerPower.color = isMuchStronger ? WarningColor : Palette.Gold;
        }
    }

    /// <summary>Puts the rivals and the player on the steps, the highest rank on the highest step.</summary>
    private void PlaceOnPodium()
    {
        var rivalSteps = rivalItems.Zip(rivals, static (item, rival) => (Step: item.Rect!, RankGain: Pvp.RanksGainedAgainst(rival)));
        var allSteps = rivalSteps.Append((Step: (UIRect)myStep, RankGain: 0));
        var sortedSteps = allSteps.OrderByDescending(static player => player.RankGain).ToArray();
        for (var i = 0; i < sortedSteps.Length; i++) sortedSteps[i].Step.AnchoredPosition = steps[i];
    }

    private void RequestRivals()
    {
        rivalLoadingObj.Show();
        TodayRivalRefreshTime++;
        Pvp.GetLeitaiData(() =>
        {
            if (!this.Exists()) return;
            rivalLoadingObj.Hide();
            RefreshLists();
        });
    }

    /// <summary>Returns the player's own entry from local data. The one from the service may lack the arena team, and always has rank 1.</summary>
    private static InfoOfUser GetLocalPlayer(int rank)
    {
        var user = Pvp.LocalUserInfo();
        user.rank = rank;
        return user;
    }
}
