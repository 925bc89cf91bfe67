namespace Game.Data;

/// <summary>All that was ever gained of each item, and the diamonds bought and spent since the New Year event began.</summary>
public sealed partial class DataManager
{
    /// <summary>Diamonds bought with money.</summary>
    public int BuyDiamondCount
    {
        get => ReadNumber(key: "MoneyBuyDiamondCount");
        set
        {
            SaveNumber(value, "MoneyBuyDiamondCount");
            UGameEventDispatcher.DispatchSafely(new ActivityChangeEvent());
        }
    }

    public int NewYearBuyDiamondCount => BuyDiamondCount - ReadNumber(key: "NewyearFirstPayDiamond");

    public int NewYearCostDiamondCount
        => GetItemHistoryCount((int)ItemIdEnum.钻石) - UDataSupport.Instance.DiamondCount - ReadNumber(key: "NewyearFirstCostDiamond");

    public int GetItemHistoryCount(int itemId) => UPlayerUtils.GetInt($"itemHistoryCount_{itemId}", 0);
    public void SetItemHistoryCount(int itemId, int setCount) => UPlayerUtils.Save($"itemHistoryCount_{itemId}", setCount);
}
