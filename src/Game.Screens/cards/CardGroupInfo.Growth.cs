namespace Game.Screens;

/// <summary>The button that levels up the lowest card of the deck with as many books as its next level needs.</summary>
public sealed partial class CardGroupInfo
{
    public void OnClickQuickUpLv()
    {
        if (Profile.GetEquipedCard().GetValueOrDefault(playerId) is not { Count: > 0 })
        {
            Tip.Show("请先装备卡牌");
            return;
        }
        var lowest = DeckPlan.LowestCard(playerId);
        if (lowest == null)
        {
            Tip.Show("卡牌已满级!");
            return;
        }
        if (CardGrowth.NeedsBreakThrough(lowest))
        {
            UPanelManager.Instance!.HideFullScreens();
            CardUpgradePanel.Show(lowest.cardId, lowest.index);
            return;
        }
        if (CardGrowth.BooksForNextLevel(lowest) is not { } books)
        {
            ExperienceBooks.OfferBooks(loggedCount: 5);
            return;
        }
        var card = new Card(lowest.cardId, lowest.index, cardPos: -1);
        Profile.upgradeCard = card;
        ExperienceBooks.Use(card, books);
    }
}
