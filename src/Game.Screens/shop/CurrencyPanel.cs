using System.Numerics;

namespace Game.Screens;

/// <summary>The bar with gold, diamonds and stamina at the top of the menus, and the back button of the lobby and the roster.</summary>
public sealed class CurrencyPanel : UPanelBase<CurrencyPanel>
{
    public Text coinNum;
    public Text diamondNum;
    /// <summary>The stamina.</summary>
    public Text playerLv;
    public UButton back;

    private static int Stamina => DataManager.Instance.GetPlayerTiLiItemId((int)DataManager.Instance.CurPlayerId);

    /// <summary>
    /// Shows the bar. The screen below must call this before its first hint, because the highlight on a button has to lie above the bar.
    /// </summary>
    public static void Show(bool isLobby = false)
    {
        var bar = Open();
        bar.Transform.LocalPosition = new Vector3(0, 0, -1000);
        // In the lobby it leads to the title. A double click that was meant to leave the previous screen must not go that far.
        bar.back.isBack = !isLobby;
    }

    protected override void _OnEnable()
    {
        this.Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, ItemCountChange);
        RefreshCurrency();
    }

    public void RefreshCurrency()
    {
        var store = UDataSupport.Instance;
        coinNum.text = Texts.Of(store.CoinCount);
        diamondNum.text = Texts.Of(store.DiamondCount);
        playerLv.text = Texts.Of(store.GetItemCount(Stamina));
    }

    public void ItemCountChange(object? sender, UGameEvent evt)
    {
        if (evt is not ItemCountChangeEvent { itemId: var item }) return;
        var isShown = UConstants.IsCurrency(item) || item == Stamina;
        if (isShown) RefreshCurrency();
    }

    public void OnClickToShopPanel(int whichPanel) => ShopPanel.Show(whichPanel);

    public void OnClickToGold() => TopUp.ShowGoldSource();

    public void OnClickToAddEnergyPanel() => PushPanel.OfferStamina();

    /// <summary>The bar's back button closes the screen below it.</summary>
    public override void OnClose() => UPanelManager.Instance!.CloseTop();
}
