namespace Game.Screens;

/// <summary>Buying. Whatever is paid for is the player's in the same moment; only then the screens follow.</summary>
public sealed partial class ShopItem
{
    /// <summary>For money.</summary>
    public void OnClickToBuy()
    {
        if (!IsForSale()) return;
        isCanClick = false;
        PackSale.Sell(itemId, buyCount, USDKUtils.UCommon.TopChargePageId, Paid, () => isCanClick = true);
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
            Show(PackSale.OpenForDiamonds(itemId, CostNum));
            return;
        }
        Store.AddItemCount(itemId, buyCount);
        Show([new RewardAttr(itemId, buyCount)]);
    }

    /// <summary>Asked anew with each click: what the screen shows may be from yesterday.</summary>
    private bool IsForSale()
    {
        if (!isCanClick || IsPack && !PackSale.CanSell(itemId)) return false;
        if (Left is null or > 0) return true;
        Tip.Show("购买次数已用尽");
        Init();
        return false;
    }

    private void Paid()
    {
        Record.Add(limitBuyDate);
        var goods = itemId == (int)ItemIdEnum.月卡 ? PackSale.BeginMonthCard(ProductType.游戏内玩法产出)
            : IsPack ? PackSale.Open(itemId, ProductType.充值产出)
            : [new RewardAttr(itemId, buyCount + FirstBonus())];
        // Of a pack the log has heard when it was opened.
        if (!IsPack) Claims.Tell(ProductType.充值产出, itemId, buyCount);
        SoundManager.self.SetEffectAC(World.First<ShopPanel>()?.ac_buy);
        Show(goods);
        if (UPanelManager.Instance!.IsOpen(nameof(GiftPanel))) GiftPanel.Instance!.OnClose();
    }

    /// <summary>It lies in the store already; from now on the pack counts as bought.</summary>
    private int FirstBonus()
    {
        if (itemId != UConstants.DIAMOND_ID || DiamondTier.OfCount(buyCount) is not { IsFirstOpen: true } tier) return 0;
        Profile.SaveFirstBuy(new FirstBuyInfo(buyCount, 1));
        return tier.BonusAfter;
    }

    private void Show(List<RewardAttr> goods)
    {
        GetNewPanel.Show(goods, null);
        Init();
    }
}
