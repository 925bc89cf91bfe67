using System.Numerics;

namespace Game.Screens;

/// <summary>The bar at the top of the deck screen. It shows the experience books instead of gold and diamonds.</summary>
public sealed class CardTopPanel : UPanelBase<CardTopPanel>
{
    public Text bigNum;
    public Text midNum;
    public Text smallNum;

    public static void Show() => Open().Transform.LocalPosition = new Vector3(0, 0, -1000);

    protected override void _OnEnable()
    {
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, change =>
        {
            if (ItemRange.IsCardBook(change.itemId)) RefreshCurrency();
        });
        RefreshCurrency();
    }

    public void RefreshCurrency()
    {
        ShowCount(bigNum, ItemIdEnum.大经验书);
        ShowCount(midNum, ItemIdEnum.中经验书);
        ShowCount(smallNum, ItemIdEnum.小经验书);
    }

    public void OnClickToShopPanel(int whichPanel)
    {
        UPanelManager.Instance!.HideFullScreens();
        ShopPanel.Show(whichPanel);
    }

    private static void ShowCount(Text label, ItemIdEnum book) => label.text = Texts.Of(UDataSupport.Instance.GetItemCount((int)book));
}
