namespace Game.Screens;

/// <summary>
/// Plans what the one-key button equips. It fills the open slots; if none is empty, it replaces each card with the best free one that
/// beats it.
/// </summary>
public static class DeckPlan
{
    /// <summary>The cards to put in, each with its slot.</summary>
    public static List<Card> Of(int hero)
    {
        if (UDataSupport.Instance.GetItemCount(hero) < 1) return [];
        var profile = DataManager.Instance;
        var slots = CardSlotManager.Instance!;
        var slotInfos = slots.GetCardSlotInfosByRoleId(hero);
        var emptySlots = slots.GetEmptyUnLockCardSlots(hero, profile.GetEmptyCardSlotIndex(hero, slotInfos.Count));
        // Cards on an expedition may fill an empty slot, but not replace another card.
        var hasEmptySlots = emptySlots.Count > 0;
        var freeCards = hasEmptySlots
            ? profile.GetAllCardByAllRole(
                CardAndSlotAttr.全, fromBigToSmall: true, (int)CardStar.五星, isUnEnquip: false, includeExped: true, forExpetion: false)
            : profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, fromBigToSmall: true);
        var slotsToFill = hasEmptySlots ? emptySlots : profile.GetEquipCardSlotIndex(hero, slotInfos.Count);
        var plan = new List<Card>();
        foreach (var slot in slotsToFill)
        {
            var current = profile.GetEquipedCardByCardPos(hero, slot);
            // The free cards are sorted: after the first one that isn't better, none is.
            var bestCard = freeCards.TakeWhile(card => current == null || CardSlotManager.Beats(card, current))
                .FirstOrDefault(card => slots.Accepts(slotInfos[slot], card.cardId));
            if (bestCard == null) continue;
            plan.Add(new Card(bestCard.cardId, bestCard.index, slot));
            freeCards.Remove(bestCard);
            // The replaced card can go into a later slot if it is better than the one there, but not while it is on an expedition.
            if (current == null || profile.IsCardOnExpedition(current.cardId, current.index)) continue;
            var sortKey = (current.star, current.level, current.cardId);
            var insertIndex = freeCards.FindIndex(card => (card.star, card.level, card.cardId).CompareTo(sortKey) < 0);
            freeCards.Insert(insertIndex < 0 ? freeCards.Count : insertIndex, current);
        }
        return plan;
    }

    /// <summary>The lowest card of the deck that isn't at its top level; null if there is none.</summary>
    public static Card? LowestCard(int hero)
        => DataManager.Instance.GetEquipedCard().GetValueOrDefault(hero)?.OrderBy(static card => card.level).ThenBy(static card => card.star)
            .FirstOrDefault(static card => card.level < CardGrowth.MaxLevel(card.cardId));

    /// <summary>Whether the player has enough books to level up that card.</summary>
    public static bool CanLevelUp(int hero)
        => LowestCard(hero) is { } card && !CardGrowth.NeedsBreakThrough(card) && CardGrowth.BooksForNextLevel(card) != null;
}
