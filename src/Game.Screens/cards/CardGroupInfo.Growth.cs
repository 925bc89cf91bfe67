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
        if (lowest == null) Tip.Show("卡牌已满级!");
        else if (CardGrowth.NeedsBreakThrough(lowest))
        {
            UPanelManager.Instance!.HideFullScreens();
            CardUpgradePanel.Show(lowest.cardId, lowest.index);
        }
        else if (CardGrowth.BooksForNextLevel(lowest) is { } books) ExperienceBooks.Use(Profile.upgradeCard = new Card(lowest.cardId, lowest.index, -1), books);
        else ExperienceBooks.OfferBooks(5);
    }
}
