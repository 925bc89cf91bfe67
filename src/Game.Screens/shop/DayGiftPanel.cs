namespace Game.Screens;

/// <summary>The welfare hub's page of the daily deals: three packs, each once a day.</summary>
public sealed class DayGiftPanel : Component
{
    private static readonly int[] packageIdArry = [284, (int)ItemIdEnum.基因强化礼包, (int)ItemIdEnum.神器升级礼包];

    public SceneObject SelectShow;
    public PackCard[] cards = [];
    /// <summary>The red point on the hub's tab.</summary>
    public SceneObject? redPoint;

    private bool isCanClick = true;

    public void Show()
    {
        SelectShow.Show();
        redPoint?.Hide();
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        for (var i = 0; i < cards.Length; i++) cards[i].Show(packageIdArry[i], IsBoughtToday(i));
    }

    /// <summary>Hides the red point if a pack was bought today or yesterday.</summary>
    public void CheckRedPoion()
    {
        if (Enumerable.Range(0, packageIdArry.Length).Any(static i => GetRecord(i).TimesWithin(days: 2) > 0)) redPoint?.Hide();
    }

    public void OnClickPackageBuy(int index)
    {
        var pack = packageIdArry[index];
        var isGenes = pack == (int)ItemIdEnum.基因强化礼包;
        if (!isCanClick || (!isGenes && !PackSale.CanSell(pack))) return;
        // The page may show yesterday's state, or the pack may have been bought in the shop.
        if (IsBoughtToday(index))
        {
            Tip.Show("今日购买次数已达上限");
            RefreshPanel();
            return;
        }
        isCanClick = false;
        PackSale.Sell(pack, count: 1, USDKUtils.UCommon.TopChargePageId, () =>
        {
            GetRecord(index).Add(periodDays: 1);
            if (isGenes)
            {
                Claims.Report(ProductType.充值产出, pack, 1);
                GeneGiftPanel.Show();
            }
            else
            {
                GetNewPanel.Show(PackSale.Open(pack, ProductType.充值产出), null);
            }
            RefreshPanel();
        }, () => isCanClick = true);
    }

    private static bool IsBoughtToday(int index) => GetRecord(index).TimesWithin(days: 1) > 0;

    private static PurchaseRecord GetRecord(int index) => new(packageIdArry[index], count: 1);
}
