namespace Game.Screens;

/// <summary>Buying. The player gets everything that was paid for at once; only then are the screens refreshed.</summary>
public sealed partial class ShopItem
{
    /// <summary>Buys the item for money.</summary>
    public void OnClickToBuy()
    {
        if (!IsForSale()) return;
        isCanClick = false;
        PackSale.Sell(itemId, buyCount, USDKUtils.UCommon.TopChargePageId, CompletePurchase, () => isCanClick = true);
    }

    public void OnclickByDiamond(int CostNum)
    {
        if (!IsForSale()) return;
        if (!Store.UseItemCount(UConstants.DIAMOND_ID, Price))
        {
            TopUp.For(UConstants.DIAMOND_ID, CostNum, () => OnclickByDiamond(CostNum));
            return;
        }
        Record.Add(limitBuyDate);
        if (IsPack)
        {
            ShowPurchase(PackSale.OpenForDiamonds(itemId, CostNum));
        }
        else
        {
            Store.AddItemCount(itemId, buyCount);
            ShowPurchase([new RewardAttr(itemId, buyCount)]);
        }
        if (UPanelManager.Instance!.IsOpen(nameof(GiftPanel))) GiftPanel.Instance!.OnBoughtForDiamonds();
    }

    /// <summary>Whether the item can be bought now. This is checked with each click, because the screen may show yesterday's state.</summary>
    private bool IsForSale()
    {
        if (!isCanClick || (IsPack && !PackSale.CanSell(itemId))) return false;
        if (PurchasesLeft is null or > 0) return true;
        Tip.Show("购买次数已用尽");
        Init();
        return false;
    }

    private void CompletePurchase()
    {
        Record.Add(limitBuyDate);
        List<RewardAttr> goods;
        if (itemId == (int)ItemIdEnum.月卡) goods = PackSale.StartMonthCard(ProductType.游戏内玩法产出);
        else if (IsPack) goods = PackSale.Open(itemId, ProductType.充值产出);
        else goods = [new RewardAttr(itemId, buyCount + ClaimFirstPurchaseBonus())];
        // A pack has already been logged when it was opened.
        if (!IsPack) Claims.Report(ProductType.充值产出, itemId, buyCount);
        SoundManager.self.SetEffectAC(World.First<ShopPanel>()?.ac_buy);
        ShowPurchase(goods);
        if (UPanelManager.Instance!.IsOpen(nameof(GiftPanel))) GiftPanel.Instance!.OnClose();
    }

    /// <summary>Returns the bonus of the first purchase, which <see cref="PayHelper"/> has already added, and marks the pack as bought.</summary>
    private int ClaimFirstPurchaseBonus()
    {
        if (itemId != UConstants.DIAMOND_ID || DiamondTier.OfKey(buyCount) is not { IsFirstPurchaseOpen: true } tier) return 0;
        Profile.SaveFirstBuy(new FirstBuyInfo(buyCount, status: 1));
        return tier.FirstPurchaseBonus;
    }

    private void ShowPurchase(List<RewardAttr> goods)
    {
        GetNewPanel.Show(goods, null);
        Init();
    }
}
