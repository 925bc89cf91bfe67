namespace Game.Screens;

/// <summary>The welfare hub: rewards for logging in and for what the player has done. Each tab is a view inside it.</summary>
public sealed class FuLiPanel : UPanelBase<FuLiPanel>
{
    public Text title;
    public MeiRiRenWu meiRiRenWu;
    public ChengJiu chengJiu;
    public SignReward signReward;
    public SevenDay sevenDay;
    public VipPanel vipPanel;
    public DayGiftPanel dayGifPanel;
    public LevelGiftPanel levelGiftPanel;
    public GrowUpPanel growUpPanel;
    public DayTiliPanel dayTiliPanel;
    /// <summary>Points back to the hub after the first reward of the seven days.</summary>
    public GuideInfo guideBack;
    /// <summary>The tabs, and the red point of each.</summary>
    public Tab[] tabs = [];
    public SceneObject[] points = [];

    private bool wasCurrencyOpen;

    private static DataManager Profile => DataManager.Instance;

    public static void Show(FuLiType type)
    {
        Profile.ShowThirdVideo((int)ThirdPage.签到);
        Open().RefreshPanel(type);
    }

    public void Init(FuLiType type) => RefreshPanel(type);

    public void RefreshPanel(FuLiType type)
    {
        Profile.pvpHelper.LoginRewardData(() =>
        {
            if (this.Exists() && Object.ActiveInTree) OnReturn();
        });
        HideAll();
        CheckRedPoint();
        if (Enum.IsDefined(type)) tabs[(int)type].IsOn = true;
        switch (type)
        {
            case FuLiType.每日任务: meiRiRenWu.Show(); break;
            case FuLiType.成就: chengJiu.Show(); break;
            case FuLiType.每日签到奖励: signReward.Show(); break;
            case FuLiType.七日登陆奖励: sevenDay.Show(); break;
            case FuLiType.VIP特权: vipPanel.Show(); break;
            case FuLiType.每日特惠: dayGifPanel.Show(); break;
            case FuLiType.等级礼包: levelGiftPanel.Show(); break;
            case FuLiType.成长礼包: growUpPanel.Show(); break;
            case FuLiType.体力领取: dayTiliPanel.Show(); break;
        }
        if (Profile.guideSign != SignInTutorial.OpenSevenDays) return;
        Profile.guideSign = SignInTutorial.ClaimReward;
        OnClickToChildPanel((int)FuLiType.七日登陆奖励);
    }

    /// <summary>A purchase in the shop may have changed the offers and rewards here.</summary>
    public override void OnReturn() => RefreshPanel((FuLiType)Array.FindIndex(tabs, static tab => tab.IsOn));

    public void HideAll()
    {
        foreach (var view in (SceneObject[])[
            meiRiRenWu.obj_selectShow, chengJiu.obj_selectShow, signReward.obj_selectShow, sevenDay.obj_selectShow, vipPanel.obj_selectShow,
            dayGifPanel.SelectShow, levelGiftPanel.selectshow, growUpPanel.obj_SelectShow, dayTiliPanel.obj_SelectShow])
        {
            view.Hide();
        }
    }

    public void CheckRedPoint()
    {
        signReward.CheckRedPoint();
        sevenDay.CheckRedPoint();
        vipPanel.CheckRedPoint();
        dayGifPanel.CheckRedPoion();
        for (var tab = 0; tab < points.Length; tab++) points[tab].SetActive(WelfareRewards.IsReady((FuLiType)tab));
    }

    public void OnClickToChildPanel(int type)
    {
        SoundManager.self.SetEffectAC(SoundManager.self.leftRightSwitch);
        RefreshPanel((FuLiType)type);
    }

    /// <summary>The days of the month that a video doubles, counted from 0.</summary>
    public bool checkDouble(int num) => num % 5 is 0 or 3;

    /// <summary>While today's sign-in is due, a lobby below would soon open the hub again by itself.</summary>
    public override void OnClose()
    {
        BackNavigation.Leave(this);
        if (UPanelManager.Instance!.IsOpen(nameof(SelectRolePanel))) SelectRolePanel.Instance!.StopRoutine(nameof(SelectRolePanel.WaitFuli));
    }

    /// <summary>Opens the currency bar, which the title doesn't have. It also has the back button.</summary>
    protected override void _OnEnable()
    {
        wasCurrencyOpen = UPanelManager.Instance!.IsOpen(nameof(CurrencyPanel));
        if (!wasCurrencyOpen) CurrencyPanel.Show();
        StartRoutine(Midnight.Watch(OnReturn));
    }

    protected override void _OnDisable()
    {
        if (!wasCurrencyOpen || World.First<MainPanel>() != null) UPanelManager.Instance?.HidePanel<CurrencyPanel>();
    }
}
