namespace Game;

/// <summary>What the deck's editor lists, and what fits where.</summary>
public sealed partial class CardSlotManager
{
    /// <summary>Every card: first the free ones, equal ones in one row, then those that heroes carry.</summary>
    public void RefreshGroupInfo(List<CardItem> cardItemLst, CardItem cardItem, Transform cardItemParent)
        => cardItemLst.Stack(cardItem, cardItemParent, Profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, (int)CardStar.五星, true, true, false),
            IsAlike, static (row, card) => row.Init(card), static (row, card) => row.AddCardNum(card.index));

    public bool Takes(CardSlotInfo slot, int cardId) => Fits(ElementOf(cardId), slot.type);

    private static bool IsAlike(Card card, Card other) => card.cardPos < 0 && other.cardPos < 0
        && (card.cardId, card.level, card.skillIndex) == (other.cardId, other.level, other.skillIndex);
}
