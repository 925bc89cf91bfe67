namespace Game.Screens;

/// <summary>The deck of the hero who stands there, and the way to the next one's.</summary>
public sealed class CardGroupPanel : UPanelBase<CardGroupPanel>
{
    private const float GiftDelay = 0.5f;
    private const int GiftPage = 500;

    public CardGroupInfo cardGroupInfo;
    public UIModelItem hero;
    /// <summary>The steps for newcomers: fill the deck, look at a card, let it rise, and back.</summary>
    public GuideInfo guideZorKelb;
    public GuideInfo guideZorKelbEquip;
    public GuideInfo guideZorKelbUp;
    public GuideInfo guideBack;

    public Action? callBack { get; private set; }

    public static bool IsSeen => UPanelManager.Instance!.IsOpen(nameof(CardGroupPanel));

    private static DataManager Profile => DataManager.Instance;

    public static void Show(Action? callBack)
    {
        Profile.ShowThirdVideo((int)ThirdPage.卡牌);
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        var screen = Open();
        CardTopPanel.Show();
        screen.callBack = callBack ?? screen.callBack;
        screen.Init();
    }

    public void Init()
    {
        RefreshPanel();
        Tool.RunDelayed(this, ShowActivityGift, GiftDelay, false);
    }

    public void RefreshPanel()
    {
        cardGroupInfo.RefreshPanel(true);
        cardGroupInfo.Deal();
        hero.ShowUIModel(cardGroupInfo.playerId, -1, false);
    }

    public void OnClickToNext() => Turn(1);

    public void OnClickToPre() => Turn(-1);

    public override void OnClose()
    {
        if (cardGroupInfo.TryClose()) return;
        UPanelManager.Instance!.HidePanel<CardTopPanel>(true);
        if (!UPanelManager.Instance.IsOpen(nameof(CurrencyPanel))) CurrencyPanel.Show();
        GoBack(callBack, true);
    }

    /// <summary>From a card's own page, or from another room.</summary>
    public override void OnReturn()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        CardTopPanel.Show();
        cardGroupInfo.RefreshPanel(false);
        if (Profile.guideCardGroup != 7) return;
        // A newcomer's first card has risen.
        Profile.guideCardGroup = 8;
        Profile.isNeedShowUiCome = true;
        Hint.Show(guideBack);
    }

    protected override void _OnDisable() => UPanelManager.Instance?.HidePanel<CardTopPanel>();

    /// <summary>Once in a run, and never over a hint.</summary>
    private void ShowActivityGift()
    {
        if (!Profile.isPushCardGift || !USDKUtils.UPay.CanCharge || USDKUtils.UChannelID.IsOperators
            || UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) return;
        Profile.isPushCardGift = false;
        // What lies in it joins the cards below.
        GiftPanel.Show((int)ItemIdEnum.神秘卡牌礼包, GiftPage, cardGroupInfo.RefreshCardStore);
    }

    /// <summary>To the next hero whom the player has. Without one it ends where it began.</summary>
    private void Turn(int by)
    {
        var slots = Profile._savePlayers.Length;
        for (var tries = 0; tries < slots; tries++)
        {
            Profile.curPlayerI = (Profile.curPlayerI + by + slots) % slots;
            if (UDataSupport.Instance.GetItemCount((int)Profile.CurPlayerId) > 0) break;
        }
        RefreshPanel();
    }
}
