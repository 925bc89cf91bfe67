namespace Game.Screens;

/// <summary>What one key does to a deck: it fills the open slots, or, when none is empty, exchanges each card for the best free one that beats it.</summary>
public static class DeckPlan
{
    /// <summary>The cards to put in, each with its slot.</summary>
    public static List<Card> Of(int hero)
    {
        if (UDataSupport.Instance.GetItemCount(hero) < 1) return [];
        var (profile, slots) = (DataManager.Instance, CardSlotManager.Instance!);
        var rules = slots.GetCardSlotInfosByRoleId(hero);
        var open = slots.GetEmptyUnLockCardSlots(hero, profile.GetEmptyCardSlotIndex(hero, rules.Count));
        // An empty slot takes a card that is on its way too; for an exchange it has to be at home.
        var free = open.Count > 0 ? profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, (int)CardStar.五星, false, true, false)
            : profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true);
        var plan = new List<Card>();
        foreach (var slot in open.Count > 0 ? open : profile.GetEquipCardSlotIndex(hero, rules.Count))
        {
            var worn = profile.GetEquipedCardByCardPos(hero, slot);
            // The free ones are in order: behind the first that isn't better nothing is.
            var best = free.TakeWhile(card => worn == null || CardSlotManager.Beats(card, worn)).FirstOrDefault(card => slots.Takes(rules[slot], card.cardId));
            if (best == null) continue;
            plan.Add(new Card(best.cardId, best.index, slot));
            free.Remove(best);
            // At home it may still be better than the card of a later slot.
            if (worn == null || profile.IsCardAway(worn.cardId, worn.index)) continue;
            var place = free.FindIndex(card => (card.star, card.level, card.cardId).CompareTo((worn.star, worn.level, worn.cardId)) < 0);
            free.Insert(place < 0 ? free.Count : place, worn);
        }
        return plan;
    }
}
