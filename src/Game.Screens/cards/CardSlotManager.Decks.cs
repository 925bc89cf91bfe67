namespace Game.Screens;

/// <summary>Fills lists of cards. Equal neighbours share a row, and rows are reused.</summary>
public sealed partial class CardSlotManager
{
    private const int MaxFoodCards = 6;
    private const int AnyStars = (int)CardStar.五星;

    /// <summary>Lists the cards that can be used for a purpose: for a slot, as food, for fusion or for an expedition.</summary>
    /// <param name="slot">The slot, or the entrance of an expedition.</param>
    /// <param name="maxStars">The most stars that a card offered as food may have.</param>
    public void RefreshCardStore(List<CardItem> cardItemLst, CardItem cardItem, Transform cardItemParent, CardAndSlotAttr type, int slot,
        bool isSelectEquiped = false, bool isForUpgrade = false, bool isForPolymerization = false, bool isForExpedition = false,
        int maxStars = AnyStars)
    {
        IEnumerable<Card> cards;
        if (isForUpgrade)
        {
            cards = Profile.GetCardLstForUpgrade(type, maxStars).Take(MaxFoodCards);
        }
        else if (isForPolymerization)
        {
            cards = CardPolymerizationPanel.Instance!.GetCanPolymerizateCard();
        }
        else if (isSelectEquiped)
        {
            cards = Profile.GetAllCardByAllRole(
                type, fromBigToSmall: true, AnyStars, isUnEnquip: false, includeExped: true, forExpetion: false);
        }
        else
        {
            cards = Profile.GetAllCardByAllRole(
                type, fromBigToSmall: true, AnyStars, isUnEnquip: true, includeExped: !isForExpedition, forExpetion: isForExpedition);
        }
        var hasPurpose = isForUpgrade || isForPolymerization || isSelectEquiped || isForExpedition;
        var equippedCards = hasPurpose ? [] : Profile.GetAllUsedCardByAllRole() ?? [];
        cardItemLst.Stack(cardItem, cardItemParent, cards, (card, previous) => !isForUpgrade && AreEqual(card, previous),
            (row, card) =>
            {
                row.SetCard(card.cardId, card.index, slot, isSelectEquiped, isForUpgrade, isForPolymerization, isForExpedition);
                if (IsUsedCard(card.cardId, card.index, equippedCards)) ShowEquippedBy(row, card);
            },
            static (row, card) => row.AddCardNum(card.index));
    }

    /// <summary>Lists every card: first the free ones, with equal ones in one row, then those that heroes have equipped.</summary>
    public void RefreshGroupInfo(List<CardItem> cardItemLst, CardItem cardItem, Transform cardItemParent)
    {
        var cards = Profile.GetAllCardByAllRole(
            CardAndSlotAttr.全, fromBigToSmall: true, AnyStars, isUnEnquip: true, includeExped: true, forExpetion: false);
        cardItemLst.Stack(cardItem, cardItemParent, cards,
            static (card, previous) => card.cardPos < 0 && previous.cardPos < 0 && AreEqual(card, previous),
            static (row, card) =>
            {
                row.SetCard(card.cardId, card.index);
                if (card.cardPos >= 0) ShowEquippedBy(row, card);
            },
            static (row, card) => row.AddCardNum(card.index));
    }

    /// <summary>Returns the sorting order of the canvas above a transform, for effects that must be drawn over it.</summary>
    public static int GetParentSortingOrder(Transform transform) => transform.Object.GetInParents<Canvas>(withHidden: true)?.EffectiveOrder ?? 0;

    public bool Accepts(CardSlotInfo slot, int cardId) => Fits(ElementOf(cardId), slot.type);

    /// <summary>Whether one card is better than another: more stars, or as many and a higher level.</summary>
    public static bool Beats(Card card, Card other) => (card.star, card.level).CompareTo((other.star, other.level)) > 0;

    private static void ShowEquippedBy(CardItem row, Card card) => row.ShowEquippedBy(Profile.GetRoleByEquipCard(card.cardId, card.index));

    /// <summary>Whether two cards can share a row. Cards on an expedition carry a mark, and so aren't mixed with the others.</summary>
    public static bool AreEqual(Card card, Card other)
        => card.cardId == other.cardId && card.level == other.level && card.skillIndex == other.skillIndex
            && Profile.IsCardOnExpedition(card.cardId, card.index) == Profile.IsCardOnExpedition(other.cardId, other.index);
}
