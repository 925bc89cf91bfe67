namespace Game.Screens;

/// <summary>The price on a button.</summary>
public sealed class BtnCostShow : Component
{
    public Text costNum;
    public Image? costIcon;

    /// <summary>
    /// Shows the first of these that is part of the price: gold, diamonds, money, items. With <paramref name="needShowCurFragmentNum"/>,
    /// items are shown as owned/needed, such as 12/30.
    /// </summary>
    public void RefreshCost(UPayItem payItem, bool needShowCurFragmentNum)
    {
        if (payItem.priceInCoin >= 1)
        {
            Show(UConstants.COIN_ID, Texts.Of(payItem.priceInCoin));
        }
        else if (payItem.priceInDiamond >= 1)
        {
            Show(UConstants.DIAMOND_ID, Texts.Of(payItem.priceInDiamond));
        }
        else if (payItem.priceInRMB > 0)
        {
            ShowMoney(payItem.priceInRMB);
        }
        else if (payItem.priceInFragments?.Find(item => UConstants.IsCurrency(item.itemId)) is { } currency)
        {
            Show(currency.itemId, Texts.Of(currency.Count));
        }
        else
        {
            RefreshCostByFragment(payItem, needShowCurFragmentNum);
        }
    }

    public void RefreshCostByFragment(UPayItem payItem, bool needShowCurrencyFragNum)
    {
        if (payItem.priceInFragments is not [var firstItem, ..])
        {
            Show(UConstants.COIN_ID, Language.Of("免费"));
            return;
        }
        var requiredCount = Texts.Of(firstItem.Count);
        var ownedCount = Texts.Of(UDataSupport.Instance.GetItemCount(firstItem.itemId));
        Show(firstItem.itemId, needShowCurrencyFragNum ? $"{ownedCount}/{requiredCount}" : requiredCount);
    }

    private void Show(int itemId, string amount)
    {
        costNum.text = amount;
        if (costIcon == null) return;
        costIcon.Object.Show();
        if (UDataManager.GetValueById<UDataItem>(itemId) is { } row) ImageUtil.SetSprite(costIcon, row.icon);
    }

    private void ShowMoney(float amount)
    {
        costNum.text = Language.Of("{0}元", Texts.Of(amount));
        costIcon?.Object.Hide();
    }
}
