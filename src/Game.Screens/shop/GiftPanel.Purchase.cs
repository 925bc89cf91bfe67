namespace Game.Screens;

/// <summary>Buying the offered pack. The player gets everything that was paid for before a screen shows it.</summary>
public sealed partial class GiftPanel
{
    /// <summary>The choices of the element pack, of which the player gets one.</summary>
    public static readonly RewardAttr[] Forms =
    [
        new((int)ItemIdEnum.斐恩琉瑟碎片, 60), new((int)ItemIdEnum.斐恩塞尔碎片, 60), new((int)ItemIdEnum.斐恩薇丝碎片, 60),
    ];

    private const float LeastPaid = 5.9f;

    /// <summary>Whether the player has paid enough to get the first gift.</summary>
    public static bool HasPaid => USDKUtils.UPay.TotalPay > LeastPaid;

    private int Pack => (int)curGiftType;
    private int Page => USDKUtils.UCommon.TopChargePageId + addPage;

    public void OnClickToBuy()
    {
        switch (curGiftType)
        {
            case GiftType.首充免费奖励礼包:
                TakeFirstGift();
                break;
            case GiftType.瓦伦贡达碎片礼包 or GiftType.橙装大礼包 or GiftType.低级装备礼包 or GiftType.高级装备礼包:
                BuyForDiamonds();
                break;
            case GiftType.斐恩元素礼包:
                PackSale.Sell(Pack, 1, Page, () =>
                {
                    Profile.CloseBtn = 1;
                    RefreshPanel();
                });
                break;
            case GiftType.卢玛隆王者月卡礼包:
                // Read this before the purchase, because the first purchase has a list of its own.
                if (ShowGiftBox.Instance!.GetRoleGift() is [var first, ..]) PackSale.Sell(Pack, 1, Page, () => BeginHeroPieces(first));
                break;
            default:
                if (PackSale.CanSell(Pack)) PackSale.Sell(Pack, 1, Page, OpenPack);
                break;
        }
    }

    /// <summary>Gives the player the chosen pieces from the element pack.</summary>
    public void OnClickToBuyByIndex(int index)
    {
        if (Profile.CloseBtn != 1 || Array.Find(Forms, form => form.itemId == index) is not { } chosen) return;
        Profile.YuansuLibao = index;
        Profile.CloseBtn = 0;
        Store.AddItemCount(index, chosen.num);
        Claims.Report(ProductType.充值产出, index, chosen.num);
        Finish([chosen]);
    }

    private void OpenPack()
    {
        if (curGiftType == GiftType.斐恩春节礼包) (Profile.SpringBuyTime, Profile.IsBuySpring) = (Profile.GetCurSeverTime(), 1);
        var goods = PackSale.Open(Pack, ProductType.充值产出);
        Profile.SendLog(UDealPayReason.购买, null, Pack, 1, 1);
        Finish(goods);
    }

    /// <summary>Called when the pack was bought for diamonds. Packs of devices stay on offer; the offer of hero pieces closes.</summary>
    public void AfterDiamonds()
    {
        if (curGiftType == GiftType.瓦伦贡达碎片礼包) HidePanelSelf(true);
        else RefreshPanel();
    }

    /// <summary>Buys a pack for diamonds. While the shop is open, its own row sells the pack and counts the purchase.</summary>
    private void BuyForDiamonds()
    {
        if (!PackSale.CanSell(Pack) || USDKUtils.UPay.GetPayConfigItem(Pack, 1, UDealPayReason.购买, false) is not { priceInDiamond: > 0 and var price }) return;
        if (ShopPanel.RowOf(Pack) is { } row) row.OnclickByDiamond(price);
        else if (!Store.UseDiamond(price)) TopUp.For(UConstants.DIAMOND_ID, price, OnClickToBuy);
        else
        {
            GetNewPanel.Show(PackSale.OpenForDiamonds(Pack, price), null);
            AfterDiamonds();
        }
    }

    private void TakeFirstGift()
    {
        if (Store.GetItemCount(Pack) > 0 || !PackSale.CanSell(Pack)) return;
        if (!HasPaid)
        {
            HidePanelSelf(true);
            ShopPanel.Show(ShopPanel.Diamonds);
            return;
        }
        Store.AddItemCount(Pack, 1);
        Finish(PackSale.Open(Pack, ProductType.游戏内玩法产出));
    }

    /// <summary>Starts the month card for hero pieces. The first month also brings the hero.</summary>
    private void BeginHeroPieces(RewardAttr first)
    {
        MonthCards.BeginPieces();
        Profile.RolePieceId = first.itemId;
        var isHero = Profile.isRoleOrRolePiece(first.itemId);
        var arriving = SummonPools.ConvertIfOwned(first.itemId, first.num);
        Claims.Report(ProductType.充值产出, Pack, 1);
        if (isHero)
        {
            Store.AddItemCount(arriving.itemId, arriving.num);
            Claims.Report(ProductType.充值产出, arriving.itemId, arriving.num);
        }
        HidePanelSelf(true);
        if (UPanelManager.Instance!.IsOpen(nameof(SelectRolePanel))) SelectRolePanel.Instance!.CheckRolePieceGift();
        if (arriving.itemId != first.itemId) GetNewPanel.Show((List<RewardAttr>)[arriving], RolePieceGiftPanel.Show);
        else if (isHero) GetNewPanel.Show(GetNewPanel.Rewards, first.itemId, RolePieceGiftPanel.Show);
        else RolePieceGiftPanel.Show();
    }

    /// <summary>Closes the offer and shows the goods; then the opener's callback runs.</summary>
    private void Finish(List<RewardAttr> goods)
    {
        HidePanelSelf(true);
        GetNewPanel.Show(goods, callBack);
    }
}
