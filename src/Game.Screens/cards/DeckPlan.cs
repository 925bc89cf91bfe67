namespace Game;

/// <summary>A card that would make a deck better, the slot for it, and the weaker card that lies there now.</summary>
public sealed record DeckStep(int Slot, Card Card, Card? Worn);

/// <summary>What "equip best" does: it fills the open slots, or else exchanges what is weaker than a free card.</summary>
public static class DeckPlan
{
    private const int AnyStars = (int)CardStar.五星;

    public static List<DeckStep> Of(int hero)
    {
        var (profile, slots) = (DataManager.Instance, CardSlotManager.Instance!);
        if (UDataSupport.Instance.GetItemCount(hero) < 1) return [];
        var rules = slots.GetCardSlotInfosByRoleId(hero);
        var open = slots.GetEmptyUnLockCardSlots(hero, profile.GetEmptyCardSlotIndex(hero, rules.Count));
        // An empty slot takes a card that is on its way too; for an exchange it has to be at home.
        var free = open.Count > 0 ? profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, AnyStars, false, true, false)
            : profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true);
        var (plan, power) = (new List<DeckStep>(), profile.GetPower(hero));
        // A slot for any card would take the best one from the slot of its element, which then stays weak.
        var places = open.Count > 0 ? open.OrderBy(slot => rules[slot].type == CardAndSlotAttr.全) : profile.GetEquipCardSlotIndex(hero, rules.Count).Order();
        foreach (var slot in places)
        {
            var worn = profile.GetEquipedCardByCardPos(hero, slot);
            var best = free.Find(card => slots.Takes(rules[slot], card.cardId)
                && (worn == null || CardSlotManager.Beats(card, worn) && PowerWith(hero, card, worn) > power));
            if (best == null) continue;
            free.Remove(best);
            plan.Add(new DeckStep(slot, best, worn));
        }
        return plan;
    }

    /// <summary>A new card of more stars may still be weaker than one that has learnt a lot.</summary>
    private static int PowerWith(int hero, Card card, Card worn)
    {
        var deck = DataManager.Instance.GetEquipedCard()[hero];
        var place = deck.FindIndex(other => other.cardPos == worn.cardPos);
        deck[place] = new Card(card.cardId, card.index, worn.cardPos);
        try
        {
            return DataManager.Instance.GetPower(hero);
        }
        finally
        {
            deck[place] = worn;
        }
    }
}
