namespace Game.Screens;

/// <summary>Buying the offered pack. The player gets everything that was paid for before a screen shows it.</summary>
public sealed partial class GiftPanel
{
    /// <summary>The choices of the element pack, of which the player gets one.</summary>
    public static readonly RewardAttr[] ElementPackChoices =
    [
        new((int)ItemIdEnum.斐恩琉瑟碎片, 60), new((int)ItemIdEnum.斐恩塞尔碎片, 60), new((int)ItemIdEnum.斐恩薇丝碎片, 60),
    ];

    private const float MinPaid = 5.9f;

    /// <summary>Whether the player has paid enough to get the first gift.</summary>
    public static bool HasPaid => USDKUtils.UPay.TotalPay > MinPaid;

    private int PackId => (int)curGiftType;
    private int PageId => USDKUtils.UCommon.TopChargePageId + addPage;

    public void OnClickToBuy()
    {
        switch (curGiftType)
        {
            case GiftType.首充免费奖励礼包:
                ClaimFirstGift();
                break;
            case GiftType.瓦伦贡达碎片礼包 or GiftType.橙装大礼包 or GiftType.低级装备礼包 or GiftType.高级装备礼包:
                BuyForDiamonds();
                break;
            case GiftType.斐恩元素礼包:
                PackSale.Sell(PackId, count: 1, PageId, () =>
                {
                    Profile.CloseBtn = 1;
                    RefreshPanel();
                });
                break;
            case GiftType.卢玛隆王者月卡礼包:
                // Read this before the purchase, because the first purchase has a list of its own.
                if (ShowGiftBox.Instance!.GetRoleGift() is [var firstReward, ..])
                {
                    PackSale.Sell(PackId, count: 1, PageId, () => StartHeroPieceMonth(firstReward));
                }
                break;
            default:
                if (PackSale.CanSell(PackId)) PackSale.Sell(PackId, count: 1, PageId, OpenPack);
                break;
        }
    }

    /// <summary>Gives the player the chosen pieces from the element pack.</summary>
    public void OnClickToBuyByIndex(int index)
    {
        if (Profile.CloseBtn != 1 || Array.Find(ElementPackChoices, choice => choice.itemId == index) is not { } selectedPieces) return;
        Profile.YuansuLibao = index;
        Profile.CloseBtn = 0;
        Store.AddItemCount(index, selectedPieces.num);
        Claims.Report(ProductType.充值产出, index, selectedPieces.num);
        ShowGoods([selectedPieces]);
    }

    private void OpenPack()
    {
        if (curGiftType == GiftType.斐恩春节礼包)
        {
            Profile.SpringBuyTime = Profile.GetCurSeverTime();
            Profile.IsBuySpring = 1;
        }
        var goods = PackSale.Open(PackId, ProductType.充值产出);
        Profile.SendLog(UDealPayReason.购买, payItem: null, PackId, num: 1, levelAfterCost: 1);
        ShowGoods(goods);
    }

    /// <summary>Called when the pack was bought for diamonds. Packs of devices stay on offer; the offer of hero pieces closes.</summary>
    public void OnBoughtForDiamonds()
    {
        if (curGiftType == GiftType.瓦伦贡达碎片礼包) HidePanelSelf(destroyOnHide: true);
        else RefreshPanel();
    }

    /// <summary>Buys a pack for diamonds. While the shop is open, its own row sells the pack and counts the purchase.</summary>
    private void BuyForDiamonds()
    {
        if (!PackSale.CanSell(PackId)) return;
        var price = USDKUtils.UPay.GetPayConfigItem(PackId, count: 1, UDealPayReason.购买, forceMath: false)?.priceInDiamond ?? 0;
        if (price <= 0) return;
        if (ShopPanel.RowOf(PackId) is { } row)
        {
            row.OnclickByDiamond(price);
        }
        else if (!Store.UseDiamond(price))
        {
            TopUp.For(UConstants.DIAMOND_ID, price, OnClickToBuy);
        }
        else
        {
            GetNewPanel.Show(PackSale.OpenForDiamonds(PackId, price), null);
            OnBoughtForDiamonds();
        }
    }

    private void ClaimFirstGift()
    {
        if (Store.GetItemCount(PackId) > 0 || !PackSale.CanSell(PackId)) return;
        if (!HasPaid)
        {
            HidePanelSelf(destroyOnHide: true);
            ShopPanel.Show(ShopPanel.Diamonds);
            return;
        }
        Store.AddItemCount(PackId, 1);
        ShowGoods(PackSale.Open(PackId, ProductType.游戏内玩法产出));
    }

    /// <summary>Starts the month card for hero pieces. The first month also brings the hero.</summary>
    private void StartHeroPieceMonth(RewardAttr firstReward)
    {
        MonthCards.StartPieceCard();
        Profile.RolePieceId = firstReward.itemId;
        var isHero = Profile.isRoleOrRolePiece(firstReward.itemId);
        var convertedReward = SummonPools.ConvertIfOwned(firstReward.itemId, firstReward.num);
        Claims.Report(ProductType.充值产出, PackId, 1);
        if (isHero)
        {
            Store.AddItemCount(convertedReward.itemId, convertedReward.num);
            Claims.Report(ProductType.充值产出, convertedReward.itemId, convertedReward.num);
        }
        HidePanelSelf(destroyOnHide: true);
        if (UPanelManager.Instance!.IsOpen(nameof(SelectRolePanel))) SelectRolePanel.Instance!.CheckRolePieceGift();
        if (convertedReward.itemId != firstReward.itemId) GetNewPanel.Show((List<RewardAttr>)[convertedReward], RolePieceGiftPanel.Show);
        else if (isHero) GetNewPanel.Show(GetNewPanel.Rewards, firstReward.itemId, RolePieceGiftPanel.Show);
        else RolePieceGiftPanel.Show();
    }

    /// <summary>Closes the offer and shows the goods; then the opener's callback runs.</summary>
    private void ShowGoods(List<RewardAttr> goods)
    {
        HidePanelSelf(destroyOnHide: true);
        GetNewPanel.Show(goods, callBack);
    }
}
