namespace Game.Screens;

/// <summary>The screen for the deck of the current hero, with buttons that switch to the other heroes.</summary>
public sealed class CardGroupPanel : UPanelBase<CardGroupPanel>
{
    private const float GiftDelaySeconds = 0.5f;
    private const int GiftPageId = 500;

    public CardGroupInfo cardGroupInfo;
    public UIModelItem hero;
    /// <summary>The steps of the tutorial: fill the deck, select a card, level it up, go back.</summary>
    public GuideInfo guideZorKelb;
    public GuideInfo guideZorKelbEquip;
    public GuideInfo guideZorKelbUp;
    public GuideInfo guideBack;

    public Action? callBack { get; private set; }

    public static bool IsVisible => UPanelManager.Instance!.IsOpen(nameof(CardGroupPanel));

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
        Tool.RunDelayed(this, ShowActivityGift, GiftDelaySeconds, isIgnoreTimeScale: false);
    }

    public void RefreshPanel()
    {
        cardGroupInfo.RefreshPanel(opensAttributePage: true);
        cardGroupInfo.Deal();
        hero.ShowUIModel(cardGroupInfo.playerId, index: -1, async: false);
    }

    public void OnClickToNext() => SwitchHero(1);

    public void OnClickToPre() => SwitchHero(-1);

    public override void OnClose()
    {
        if (cardGroupInfo.TryClose()) return;
        UPanelManager.Instance!.HidePanel<CardTopPanel>(isDestoryOnHide: true);
        if (!UPanelManager.Instance.IsOpen(nameof(CurrencyPanel))) CurrencyPanel.Show();
        GoBack(callBack, destroyOnHide: true);
    }

    /// <summary>The player returns from a card's upgrade screen or from another room.</summary>
    public override void OnReturn()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        CardTopPanel.Show();
        cardGroupInfo.RefreshPanel(opensAttributePage: false);
        if (Profile.guideCardGroup != DeckTutorial.LeaveDeck) return;
        // In the tutorial the first card has been levelled up.
        Profile.guideCardGroup = DeckTutorial.Done;
        Profile.isNeedShowUiCome = true;
        Hint.Show(guideBack);
    }

    protected override void _OnDisable() => UPanelManager.Instance?.HidePanel<CardTopPanel>();

    /// <summary>Offers the card pack once per start of the game, and never over a hint.</summary>
    private void ShowActivityGift()
    {
        if (!Profile.isPushCardGift || UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) return;
        if (!USDKUtils.UPay.CanCharge || USDKUtils.UChannelID.IsOperators) return;
        Profile.isPushCardGift = false;
        // The cards from the pack have to appear in the list.
        GiftPanel.Show((int)ItemIdEnum.神秘卡牌礼包, GiftPageId, cardGroupInfo.RefreshCardStore);
    }

    /// <summary>Switches to the next hero that the player owns.</summary>
    private void SwitchHero(int direction)
    {
        var heroCount = Profile._savePlayers.Length;
        for (var attempt = 0; attempt < heroCount; attempt++)
        {
            Profile.curPlayerI = (Profile.curPlayerI + direction + heroCount) % heroCount;
            if (UDataSupport.Instance.GetItemCount((int)Profile.CurPlayerId) > 0) break;
        }
        RefreshPanel();
    }
}
