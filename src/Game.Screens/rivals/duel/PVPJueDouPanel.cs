namespace Game.Screens;

/// <summary>The duel: one hero, up to twelve wins in a row, and three cards with bonuses on the way. A defeat ends the run.</summary>
public sealed partial class PVPJueDouPanel : UPanelBase<PVPJueDouPanel>
{
    private const int Stamina = (int)ItemIdEnum.能量;
    private const float MaxWaitSeconds = 8;

    public Image? img_RoleIcon;
    public Text txt_RoleName;
    public Text txt_Power;
    public Text txt_NumSuccess;
    public Image img_Success;
    public Image img_PlayerName;
    public Image img_PlayerIcon;
    /// <summary>The full figure of the hero.</summary>
    public Image figure;
    public Text txt_HpNum;
    public SceneObject obj_changeBtn;
    public Transform tran_ProptyParent;
    public JueDouProptyItem itemPropty;
    /// <summary>The slots for cards to come, each with the win that brings it.</summary>
    public Text[] holes = [];
    /// <summary>The wins of a run, arranged like a clock with the first at one o'clock.</summary>
    public DuelWin[] hours = [];
    public Text txt_next;
    public RewardItem[] nextRewards = [];
    public SceneObject obj_box;
    public Text txt_box;
    public RewardItem[] listRewardItems = [];
    public int costTiliNum = 50;
    public SceneObject obj_cost;
    public Text Text_ChallengeTime;
    /// <summary>Lies over the start button when no run is left.</summary>
    public SceneObject obj_over;
    public SceneObject obj_GiveUp;
    public SceneObject btn_GiveUp;
    public Text txt_start;

    /// <summary>The cards of the run.</summary>
    public List<JueDouAttrAdd> curAttrs { get; private set; } = [];
    /// <summary>Despite its name: true while a fight is being started.</summary>
    public bool isCanClick { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static bool HasNoRunsLeft => Profile is { jueDouTime: <= 0, PVPJueDouSuccessTimes: 0 };

    public static void Show()
    {
        if (Profile.PVPJueDouSuccessTimes >= DuelProgress.MaxWins) Profile.ResetJueDouData();
        Open().Init();
    }

    public void Init()
    {
        obj_ChangeRolePanel.Hide();
        itemLst.Clear();
        UDataSupport.Instance.DeleteAllChildren(itemParent);
        UDataSupport.Instance.DeleteAllChildren(tran_ProptyParent);
        Profile.InitJueDouAttrData();
        curAttrs = Profile.curAttrs;
        RefreshPanel();
        if (DuelCards.HasCardToChoose(Profile)) ShowProptyAdd();
    }

    public void RefreshPanel()
    {
        var wins = Profile.PVPJueDouSuccessTimes;
        ShowRunsLeft();
        txt_NumSuccess.text = Texts.Of(wins);
        img_Success.fillAmount = (float)wins / DuelProgress.MaxWins;
        obj_changeBtn.SetActive(Profile.PVPJueBoolStar == 0);
        obj_cost.SetActive(Profile.PVPJueBoolStar == 0);
        txt_start.text = wins == 0 ? "开始" : "下一战";
        obj_GiveUp.Hide();
        btn_GiveUp.SetActive(wins > 0);
        foreach (var card in curAttrs)
        {
            var cardObject = itemPropty.Object.Copy(tran_ProptyParent);
            cardObject.Get<JueDouProptyItem>()!.Init(card.id);
            cardObject.Show();
        }
        for (var i = 0; i < hours.Length; i++) hours[i].Init(RewardsOf(i + 1), wins - i);
        for (var i = 0; i < holes.Length; i++) holes[i].text = Language.Of("第{0}胜", (i + 1) * DuelCards.WinsPerCard);
        txt_next.text = Language.Of("第{0}胜", wins + 1);
        nextRewards.Show(RewardsOf(wins + 1));
        obj_box.Hide();
        ShowHero();
    }

    public void OnClickStart()
    {
        if (isCanClick) return;
        if (HasNoRunsLeft)
        {
            Tip.Show("挑战次数不足,请明日再来");
            return;
        }
        if (Profile.PVPJueBoolStar == 0 && UDataSupport.Instance.GetItemCount(Stamina) < costTiliNum)
        {
            PushPanel.OfferStamina(PanelName.体力不足界面);
            return;
        }
        isCanClick = true;
        Tool.RunDelayed(this, CancelWaiting, MaxWaitSeconds, isIgnoreTimeScale: true);
        Profile.pvpHelper.GetPvpNearUser(BeginFight);
    }

    public void OnclickGiveup() => obj_GiveUp.Show();
    public void OnclickCancelGiveup() => obj_GiveUp.Hide();

    public void OnclickSureGiveup()
    {
        obj_GiveUp.Hide();
        Profile.ResetJueDouData();
        Init();
    }

    /// <summary>Shows the rewards for a later win.</summary>
    public void OnclickShowReward(int i)
    {
        obj_box.Show();
        InitItems(i);
    }

    public void InitItems(int i)
    {
        txt_box.text = Language.Of("第{0}胜", i);
        listRewardItems.Show(RewardsOf(i));
    }

    public void OnclickClosebox() => obj_box.Hide();

    public void ShowProptyAdd() => PVPJueDouCardPanel.Show();

    /// <summary>Closes what is open over the screen first.</summary>
    public override void OnClose()
    {
        if (obj_GiveUp.ActiveSelf) OnclickCancelGiveup();
        else if (obj_ChangeRolePanel.ActiveSelf) OnClickToHideChangeRolePanel();
        else GoBack(destroyOnHide: true);
    }

    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        Profile.gameMode = GameMode.PVP;
        Profile.pvpType = PVPType.角斗场;
        StartRoutine(Midnight.Watch(ShowRunsLeft));
    }

    private static RewardAttr[] RewardsOf(int win) => Profile.listJueDouRewards.ElementAtOrDefault(win - 1)?.rewards ?? [];

    private void ShowRunsLeft()
    {
        Text_ChallengeTime.text = Language.Of("{0}/2", Profile.jueDouTime);
        obj_over.SetActive(HasNoRunsLeft);
    }

    private void ShowHero()
    {
        var hero = Profile.PVPJueDouPlayerID;
        txt_RoleName.text = Nickname.OfPlayer;
        if (img_RoleIcon != null) ImageUtil.SetSprite(img_RoleIcon, Profile.pvpPlayerIcon);
        ImageUtil.SetSprite(img_PlayerName, UDataManager.GetValueById<UDataItem>(hero)?.nameIcon ?? "");
        ImageUtil.SetSprite(img_PlayerIcon, HeroBadge.InSkin("UI_modeeq_hero" + Texts.Of(Profile.GetPlayerIndex(hero)), hero));
        ImageUtil.SetSprite(figure, PictureNames.Figure(hero));
        var magic = 0f;
        var attributes = Profile.GetRoleTotalAttr(hero, UDataSupport.Instance.GetItemLevel(Profile.GetPlayerQualityId(hero)), ref magic);
        var health = Profile.GetRoleProperty(hero, attributes, isGeneNext: false).hp * (1 + Profile.GetCurProptyAdd(JueDouAttrEnum.血量上限));
        txt_HpNum.text = Texts.Of(health);
        txt_Power.text = Language.Label(Language.Of("战力："), Texts.Of(Profile.GetPower(hero)));
    }

    /// <summary>Starts the fight once rivals were found. Only now is the run paid for.</summary>
    private void BeginFight()
    {
        if (!this.Exists() || !isCanClick) return;
        if (Profile.PVPJueBoolStar == 0)
        {
            if (!UDataSupport.Instance.UseItemCount(Stamina, costTiliNum))
            {
                isCanClick = false;
                return;
            }
            Profile.PVPJueBoolStar = 1;
        }
        if (Profile.PVPJueDouSuccessTimes == 0) Profile.jueDouTime--;
        var pvp = Profile.pvpHelper;
        pvp.brainTeamIds = pvp.GetRandomPlayer();
        HidePanelSelf(destroyOnHide: true);
        LoadingPanel.EnterBattle();
    }

    private void CancelWaiting()
    {
        if (!isCanClick) return;
        isCanClick = false;
        Tip.Show("获取数据失败,请连接网络后重试!");
    }
}
