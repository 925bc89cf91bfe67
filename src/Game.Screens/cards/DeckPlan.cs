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
        var (profile, slots) = (DataManager.Instance, CardSlotManager.Instance!);
        var rules = slots.GetCardSlotInfosByRoleId(hero);
        var open = slots.GetEmptyUnLockCardSlots(hero, profile.GetEmptyCardSlotIndex(hero, rules.Count));
        // Cards on an expedition may fill an empty slot, but not replace another card.
        var free = open.Count > 0 ? profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, (int)CardStar.五星, false, true, false)
            : profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true);
        var plan = new List<Card>();
        foreach (var slot in open.Count > 0 ? open : profile.GetEquipCardSlotIndex(hero, rules.Count))
        {
            var worn = profile.GetEquipedCardByCardPos(hero, slot);
            // The free cards are sorted: after the first one that isn't better, none is.
            var best = free.TakeWhile(card => worn == null || CardSlotManager.Beats(card, worn)).FirstOrDefault(card => slots.Takes(rules[slot], card.cardId));
            if (best == null) continue;
            plan.Add(new Card(best.cardId, best.index, slot));
            free.Remove(best);
            // The replaced card can go into a later slot if it is better than the one there, but not while it is on an expedition.
            if (worn == null || profile.IsCardAway(worn.cardId, worn.index)) continue;
            var place = free.FindIndex(card => (card.star, card.level, card.cardId).CompareTo((worn.star, worn.level, worn.cardId)) < 0);
            free.Insert(place < 0 ? free.Count : place, worn);
        }
        return plan;
    }

    /// <summary>The lowest card of the deck that isn't at its top level; null if there is none.</summary>
    public static Card? Lowest(int hero)
        => DataManager.Instance.GetEquipedCard().GetValueOrDefault(hero)?.OrderBy(static card => card.level).ThenBy(static card => card.star)
            .FirstOrDefault(static card => card.level < CardGrowth.TopLevel(card.cardId));

    /// <summary>Whether the player has enough books to level up that card.</summary>
    public static bool CanFeed(int hero) => Lowest(hero) is { } card && !CardGrowth.IsAtGate(card) && CardGrowth.BooksForNextLevel(card) != null;
}
