namespace Game.Screens;

/// <summary>The shop. What gold and diamonds buy comes before what costs money.</summary>
public sealed partial class ShopPanel : UPanelBase<ShopPanel>
{
    /// <summary>The pages of the shop.</summary>
    public const int Diamonds = 0, Packs = 1, RotatingStore = 2, MedalStore = 3;

    /// <summary>Added to the page id in the log when a pack was opened from the shop.</summary>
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
    private bool wasCurrencyOpen;
    /// <summary>The game mode in which the shop was opened.</summary>
    private GameMode openedFromMode;
    /// <summary>Whether the player's items have changed since the last refresh.</summary>
    private bool isDirty;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static UPanelManager Screens => UPanelManager.Instance!;

    /// <summary>
    /// Returns the shop's row for an item while the shop is open, otherwise null. Other screens sell the item through that row, so that its
    /// limit holds.
    /// </summary>
    public static ShopItem? RowOf(int itemId)
    {
        if (!Screens.IsOpen(nameof(ShopPanel))) return null;
        return Instance!.diamondShopItems.Concat(Instance.giftShopItems).FirstOrDefault(row => row.itemId == itemId);
    }

    public static void Show(int whichPanel)
    {
        var shop = OpenShop();
        shop.whichPanel = whichPanel;
        shop.RefreshPanel();
    }

    /// <summary>Opens the shop on its last page. Without a new callback it keeps the present one.</summary>
    public static void ShowNew(Action? callBack)
    {
        var shop = OpenShop();
        shop.callBack = callBack ?? shop.callBack;
        shop.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        isDirty = false;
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

    // Buttons to where diamonds can be won. The way back leads to the shop.
    public void OnClickToLevels() => OpenMode(GameMode.剧情);
    public void OnClickToArena() => OpenMode(GameMode.PVP);

    /// <summary>Opens the missions, whose boxes contain the diamonds of the day.</summary>
    public void OnClickToMissions()
    {
        if (MissionPanel.IsUnlocked) MissionPanel.Show();
        else Tip.Show("通关3-1关后解锁");
    }

    /// <summary>Opens the level selection of a mode if the mode is unlocked.</summary>
    public static void OpenMode(GameMode mode)
    {
        var rules = ModeRules.Of(mode);
        if (rules.Gate is { } gate && !gate.IsOpen())
        {
            Tip.Show(gate.Tip);
            return;
        }
        BattleExit.OpenOutsideBattle(() =>
        {
            Screens.HideFullScreens();
            Profile.gameMode = mode;
            rules.OpenLevels();
        });
    }

    public override void OnClose()
    {
        if (wasCurrencyOpen) CurrencyPanel.Show();
        var returnAction = callBack;
        callBack = null;
        if (returnAction != null) GoBack(returnAction, destroyOnHide: true);
        else BackNavigation.Leave(this, destroy: true);
    }

    public override void OnReturn()
    {
        // The screen below still expects its own mode.
        Profile.gameMode = openedFromMode;
        Screens.HidePanel<CurrencyPanel>();
        RefreshPanel();
    }

    protected override void _OnEnable()
        => this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, _ => isDirty = true);

    /// <summary>Refreshes the screen in the next frame, never in the middle of a purchase.</summary>
    protected override void Update()
    {
        var haveGoodsChanged = UpdateGoodsTimer();
        if (haveGoodsChanged || isDirty) RefreshPanel();
    }

    /// <summary>Opens the shop. Its own currency bar replaces that of the menus, which is in the same place.</summary>
    private static ShopPanel OpenShop()
    {
        var wasCurrencyOpen = Screens.IsOpen(nameof(CurrencyPanel));
        var wasOpen = Screens.IsOpen(nameof(ShopPanel));
        var shop = Open();
        if (wasOpen)
        {
            // One of the shop's own buttons has opened it again.
            Profile.gameMode = shop.openedFromMode;
        }
        else
        {
            // The shop may have been left through one of its buttons; now it is opened from another screen.
            shop.openedFromMode = Profile.gameMode;
            shop.callBack = null;
            shop.wasCurrencyOpen = wasCurrencyOpen;
        }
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
        var cannotPayDiamonds = USDKUtils.UPhoneCard.IsCUCard || USDKUtils.UPhoneCard.IsCTCard
            || USDKUtils.UChannelID.IsCT || USDKUtils.UChannelID.IsCU;
        obj_dimond.SetActive(!cannotPayDiamonds);
        obj_video.SetActive(Profile.AdIndex.Contains((int)VideoWatchPos.ShopDiamond));
    }
}
