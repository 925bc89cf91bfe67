namespace Game.Screens;

/// <summary>
/// The summoning hall: a large door for premium draws, a small one for plain ones. The player gets the rewards of a draw before they are
/// shown.
/// </summary>
public sealed partial class PickBoxPanel : UPanelBase<PickBoxPanel>
{
    private const int PlainTicket = (int)ItemIdEnum.普通抽卡券;
    private const int PremiumTicket = (int)ItemIdEnum.高级抽卡券;
    private const int TicketsForTen = 9;

    /// <summary>The hall, and the place where a draw is shown.</summary>
    public SceneObject[] ABPanelArray = [];
    public SummonPools pools;
    public SummonReveal reveal;
    /// <summary>The number of draws per day, without those that the VIP level adds.</summary>
    public int chouJiangQuanNormalTimes = 20;
    public int diamondSpeciualTimes = 100;
    public SoundClip? ac_panelBgm;
    public SoundClip? chouka;
    public GuideInfo guideGetLiuSe;
    public GuideInfo guideClickSureBtn;
    public GuideInfo guideExit;

    private Action? callBack;

    public int chouJiangQuanMaxTimes { get; private set; }
    public int diamondMaxTimes { get; private set; }
    /// <summary>Whether no draw is running.</summary>
    public bool isCanClick { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Opens the hall. Without a callback, the way back leads to the screen that opened it.</summary>
    public static void Show(Action? callBack)
    {
        Profile.ShowThirdVideo((int)ThirdPage.抽卡);
        var hall = Open();
        hall.callBack = callBack;
        // The back button of the currency bar would lie over that of this screen.
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        hall.Init();
    }

    public void Init()
    {
        var bonusDraws = Store.TodayAddPickBoxTimes();
        chouJiangQuanMaxTimes = chouJiangQuanNormalTimes + bonusDraws;
        diamondMaxTimes = diamondSpeciualTimes + bonusDraws;
        OnCloseNormalInfoObj();
        OnCloseHeighInfoObj();
        RefreshPanel(isAgain: false);
    }

    /// <summary>First skips to the next step of a running draw, then closes the drawn items or the chances, and only then the hall.</summary>
    public override void OnClose()
    {
        if (reveal.IsRunning)
        {
            reveal.SkipStep();
        }
        else if (ABPanelArray[1].ActiveSelf)
        {
            OnClickToHideCardPanel();
        }
        else if (normalInfoObj.Object.ActiveSelf)
        {
            OnCloseNormalInfoObj();
        }
        else if (heighInfoObj.Object.ActiveSelf)
        {
            OnCloseHeighInfoObj();
        }
        else
        {
            var returnAction = callBack;
            callBack = null;
            GoBack(returnAction);
        }
    }

    /// <summary>The shop has music of its own, after which that of the menus plays.</summary>
    public override void OnReturn()
    {
        SoundManager.self.ContinueMusic(ac_panelBgm);
        Show(callBack);
    }

    protected override void _OnEnable()
    {
        SoundManager.self.TemporaryBgAc(isStart: true);
        SoundManager.self.SetPlayBgAC(ac_panelBgm);
        StartRoutine(Midnight.Watch(RefreshDraws));
        // Tickets may be bought or won elsewhere while the hall is open.
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, change =>
        {
            if (change.itemId is PlainTicket or PremiumTicket) RefreshTickets();
        });
    }

    protected override void _OnDisable()
    {
        SoundManager.self.LowerMusic(1);
        SoundManager.self.TemporaryBgAc(isStart: false);
    }
}
