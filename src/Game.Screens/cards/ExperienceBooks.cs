namespace Game.Screens;

/// <summary>Levels cards up with experience books, and offers books for diamonds when there are none.</summary>
public static class ExperienceBooks
{
    private const int BookId = (int)ItemIdEnum.中经验书;
    private const int BooksPerPack = 5;

    /// <summary>Levels a card up without opening its upgrade screen.</summary>
    public static void Use(Card card, IReadOnlyList<Card> books)
    {
        if (CardGrowth.LevelUp(card, books) < 1) return;
        Tip.Show("升级成功", UPanelManager.UpgradeSound);
        ShowFigurePanel.ShowFightValue((int)DataManager.Instance.CurPlayerId, prePower: 0);
    }

    /// <summary>Offers a pack of books for diamonds.</summary>
    /// <param name="loggedCount">The number of books that the log records.</param>
    /// <param name="onPurchased">Called after the purchase, to go on with what the books were needed for.</param>
    public static void OfferBooks(int loggedCount, Action? onPurchased = null)
    {
        if (USDKUtils.UPay.GetPayConfigItem(BookId, BooksPerPack, UDealPayReason.购买, forceMath: false) is not { } offer) return;
        PushPanel.Ask(Language.Of("经验卡不足，是否花费{0}钻石购买{1}张中级经验卡?", offer.priceInDiamond, offer.count),
            () => PayHelper.Buy(offer, BookId, offer.count, () =>
            {
                Claims.Report(ProductType.充值产出, BookId, loggedCount);
                onPurchased?.Invoke();
            }));
    }
}
