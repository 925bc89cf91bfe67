namespace Game.Screens;

/// <summary>The shop. What gold and diamonds buy comes before what costs money.</summary>
public sealed partial class ShopPanel : UPanelBase<ShopPanel>
{
    /// <summary>Its pages.</summary>
    public const int Diamonds = 0, Packs = 1, RotatingStore = 2, MedalStore = 3;

    /// <summary>What the logs add to the page when a pack was opened from here.</summary>
    public const int GiftPage = 200;

    public SceneObject[] childPanels = [];
    public Toggle[] tabs = [];
    public ShopItem[] diamondShopItems = [];
    public ShopItem[] giftShopItems = [];
    public ShopFeature feature;
    public int whichPanel;
    public SoundClip? ac_buy;
    /// <summary>Packs of gold and of diamonds: some phone cards pay for only one of them.</summary>
    public SceneObject obj_coin;
    public SceneObject obj_dimond;
    public SceneObject obj_video;

    private Action? callBack;
    private bool hadCurrency;
    /// <summary>The mode in which it was opened.</summary>
    private GameMode cameFrom;
    /// <summary>What the player owns has changed since the screen was drawn.</summary>
    private bool isOld;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static UPanelManager Screens => UPanelManager.Instance!;

    /// <summary>While the shop is open, whatever lies on its shelves is sold there, within its limits.</summary>
    public static ShopItem? RowOf(int itemId)
        => Screens.IsOpen(nameof(ShopPanel)) ? Instance!.diamondShopItems.Concat(Instance.giftShopItems).FirstOrDefault(row => row.itemId == itemId) : null;

    public static void Show(int whichPanel)
    {
        var shop = OpenOver();
        shop.whichPanel = whichPanel;
        shop.RefreshPanel();
    }

    /// <summary>On the page that it has; without a way back it keeps the one that it has.</summary>
    public static void ShowNew(Action? callBack)
    {
        var shop = OpenOver();
        shop.callBack = callBack ?? shop.callBack;
        shop.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        isOld = false;
        ShowEntries();
        for (var i = 0; i < childPanels.Length; i++)
        {
            childPanels[i].SetActive(i == whichPanel);
            tabs[i].SetQuietly(i == whichPanel);
        }
        ShowRefresh();
        feature.Show(whichPanel);
        switch (whichPanel)
        {
            case Diamonds: Array.ForEach(diamondShopItems, static row => row.Init()); break;
            case Packs: Array.ForEach(giftShopItems, static row => row.Init()); break;
            case RotatingStore: FillRotating(); break;
            case MedalStore: FillMedals(); break;
        }
    }

    public void OnClickToShowWhichPanel(int whichPanel)
    {
        SoundManager.Play("leftRightSwitch");
        this.whichPanel = whichPanel;
        RefreshPanel();
    }

    public void OnClickToGiftPanel(int giftType)
    {
        if (giftType == (int)ItemIdEnum.卢玛隆王者月卡礼包 && Profile.isHaveBuyRolePiece) Tip.Show("已购买");
        else GiftPanel.Show(giftType, GiftPage, null);
    }

    public void OnclickWatchVideo()
    {
        const int diamonds = 5;
        if (Profile.shopVideoTimes < 1)
        {
            Tip.Show("今日该视频次数已用完");
            return;
        }
        Profile.ShowAdAndVideo((int)VideoWatchPos.ShopDiamond, () =>
        {
            if (Profile.shopVideoTimes < 1) return;
            Profile.shopVideoTimes--;
            Store.AddDiamond(diamonds);
            GetNewPanel.Show(new RewardAttr[] { new(UConstants.DIAMOND_ID, diamonds) }, null);
        });
    }

    // Where diamonds are won. The way back leads here.
    public void OnClickToLevels() => Enter(GameMode.剧情);
    public void OnClickToArena() => Enter(GameMode.PVP);

    /// <summary>Their boxes hold the diamonds of the day.</summary>
    public void OnClickToMissions()
    {
        if (MissionPanel.HasBegun) MissionPanel.Show();
        else Tip.Show("通关3-1关后解锁");
    }

    /// <summary>To the battles of a mode, if it is open yet.</summary>
    public static void Enter(GameMode mode)
    {
        var rules = ModeRules.Of(mode);
        if (rules.Gate is { } gate && !gate.IsOpen())
        {
            Tip.Show(gate.Tip);
            return;
        }
        BattleExit.Enter(() =>
        {
            Screens.MakeWay();
            Profile.gameMode = mode;
            rules.Levels();
        });
    }

    public override void OnClose()
    {
        if (hadCurrency) CurrencyPanel.Show();
        (var after, callBack) = (callBack, null);
        var below = Screens.SeenBelow(panelName);
        if (after != null || below == null)
        {
            GoBack(after, true);
            return;
        }
        WayBack.From(this, true);
        below.OnReturn();
    }

    public override void OnReturn()
    {
        // The room below still waits for the battles of its own mode.
        Profile.gameMode = cameFrom;
        Screens.HidePanel<CurrencyPanel>();
        RefreshPanel();
    }

    protected override void _OnEnable()
        => this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, _ => isOld = true);

    /// <summary>Never in the middle of a purchase, but with the next picture.</summary>
    protected override void Update()
    {
        if (HaveGoodsCome() || isOld) RefreshPanel();
    }

    /// <summary>Its own bar lies where that of the menus is.</summary>
    private static ShopPanel OpenOver()
    {
        var (hadCurrency, wasOpen) = (Screens.IsOpen(nameof(CurrencyPanel)), Screens.IsOpen(nameof(ShopPanel)));
        var shop = Open();
        // Its own doors open it once more.
        if (wasOpen) Profile.gameMode = shop.cameFrom;
        // Whoever left through one of its doors comes from another room now.
        else (shop.cameFrom, shop.callBack, shop.hadCurrency) = (Profile.gameMode, null, hadCurrency);
        Screens.HidePanel<CurrencyPanel>();
        return shop;
    }

    private void ShowEntries()
    {
        if (UIHelp.isIOS)
        {
            obj_coin.Hide();
            obj_dimond.Hide();
            return;
        }
        obj_coin.SetActive(USDKUtils.UPhoneCard.IsCMCard);
        obj_dimond.SetActive(!(USDKUtils.UPhoneCard.IsCUCard || USDKUtils.UPhoneCard.IsCTCard || USDKUtils.UChannelID.IsCT || USDKUtils.UChannelID.IsCU));
        obj_video.SetActive(Profile.AdIndex.Contains((int)VideoWatchPos.ShopDiamond));
    }
}
