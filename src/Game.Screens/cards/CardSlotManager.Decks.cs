namespace Game;

/// <summary>What the deck's editor lists, and what fits where.</summary>
public sealed partial class CardSlotManager
{
    /// <summary>Every card: first the free ones, equal ones in one row, then those that heroes carry.</summary>
    public void RefreshGroupInfo(List<CardItem> cardItemLst, CardItem cardItem, Transform cardItemParent)
    {
        var rows = 0;
        Card? before = null;
        foreach (var card in Profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, (int)CardStar.五星, true, true, false))
        {
            if (before != null && IsAlike(card, before)) cardItemLst[rows - 1].AddCardNum(card.index);
            else
            {
                if (rows == cardItemLst.Count) cardItemLst.Add(cardItem.Object.Copy(cardItemParent).Get<CardItem>()!);
                cardItemLst[rows].Object.Show();
                cardItemLst[rows++].Init(card);
            }
            before = card;
        }
        for (var i = rows; i < cardItemLst.Count; i++) cardItemLst[i].Object.Hide();
    }

    public bool Takes(CardSlotInfo slot, int cardId) => Fits(ElementOf(cardId), slot.type);

    private static bool IsAlike(Card card, Card other) => card.cardPos < 0 && other.cardPos < 0
        && (card.cardId, card.level, card.skillIndex) == (other.cardId, other.level, other.skillIndex);
}
