namespace Game.Screens;

/// <summary>Ways to level up without food: a video, a pack, or books for diamonds.</summary>
public sealed partial class CardUpgradePanel
{
    public void OnClickToWatchVideo()
    {
        if (Profile.curWatchVideo_cardFreeUp >= Profile.watchVideo_cardFreeUp)
        {
            Tip.Show("今日免费升级次数已达上限，明日再来！");
            return;
        }
        Profile.ShowAdAndVideo((int)VideoWatchPos.CardFreeUp, () =>
        {
            Profile.curWatchVideo_cardFreeUp++;
            var oldLevel = level;
            Store.UpgradeCardLevel(cardId, index, level + 1);
            Profile.CountMission(MissionEveryDay.卡牌升级);
            ShowLevelUp(oldLevel);
            RefreshUpLvPanel();
        });
    }

    /// <summary>Offers a pack of large books for money.</summary>
    public void OnclickLibao()
    {
        const int packId = (int)ItemIdEnum.高级经验卡包;
        if (USDKUtils.UPay.GetPayConfigItem(packId, 1, UDealPayReason.购买, forceMath: false) is not { } price) return;
        PushPanel.Offer(Language.Of("是否花费{0}元购买高级经验卡包", price.priceInRMB), "购买", () =>
            PayHelper.BuyNew(price, packId, price.count, PageId, needCheckConfirm: true, (result, _, _) =>
            {
                if (result.code != UPayResultCode.计费成功) return;
                Claims.Report(ProductType.充值产出, packId, price.count);
                GetNewPanel.Show(Profile.GetGiftReward(packId), null);
            }, callChargeWhenCoinOrDiamondNotEnough: true));
    }

    internal void OfferBooks()
    {
        var loggedCount = 9 - Store.GetItemCount((int)ItemIdEnum.中经验书);
        ExperienceBooks.OfferBooks(loggedCount, OnClickOneKeySelected);
    }
}
