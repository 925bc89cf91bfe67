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
        var plan = new List<DeckStep>();
        foreach (var slot in open.Count > 0 ? open : profile.GetEquipCardSlotIndex(hero, rules.Count))
        {
            var worn = profile.GetEquipedCardByCardPos(hero, slot);
            var best = free.Find(card => slots.Takes(rules[slot], card.cardId) && (worn == null || CardSlotManager.Beats(card, worn)));
            if (best == null) continue;
            free.Remove(best);
            plan.Add(new DeckStep(slot, best, worn));
        }
        return plan;
    }
}
