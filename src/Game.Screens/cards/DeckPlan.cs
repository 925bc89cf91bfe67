namespace Game.Screens;

/// <summary>Which cards would give a hero the most power. Links between cards count as much as the cards themselves.</summary>
public static class DeckPlan
{
    private static DataManager Profile => DataManager.Instance;
    private static CardSlotManager Slots => CardSlotManager.Instance!;

    /// <summary>The best deck, each card with its slot. Empty when what the hero wears is as good.</summary>
    public static List<Card> Of(int hero)
    {
        if (UDataSupport.Instance.GetItemCount(hero) < 1) return [];
        var rules = Slots.GetCardSlotInfosByRoleId(hero);
        var worn = Worn(hero);
        var open = Slots.GetEmptyUnLockCardSlots(hero, Profile.GetEmptyCardSlotIndex(hero, rules.Count));
        // An empty slot takes a card that is on its way too; for an exchange it has to be at home.
        var free = open.Count > 0 ? Profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, (int)CardStar.五星, false, true, false)
            : Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true);
        if (free.Count == 0) return [];

        var places = open.Concat(worn.Select(static card => card.cardPos)).ToDictionary(static slot => slot, slot => rules[slot].type);
        List<Card> cards = [.. worn.Concat(free).OrderByDescending(card => PowerWith(hero, [card]))];
        // More of an element than there are slots for it never fit.
        List<Card> strongest = [.. cards.GroupBy(static card => CardSlotManager.ElementOf(card.cardId))
            .SelectMany(kind => kind.Take(places.Count(slot => CardSlotManager.Fits(kind.Key, slot.Value)))).OrderBy(cards.IndexOf)];
        var (best, most) = (new List<Card>(), (PowerWith(hero, worn), worn.Count));
        foreach (var deck in LinksToTry().Select(links => With(links, places, cards, strongest)).OfType<List<Card>>().DistinctBy(NameOf))
        {
            var power = (PowerWith(hero, deck), deck.Count);
            if (power.CompareTo(most) > 0) (best, most) = (deck, power);
        }
        return best;
    }

    /// <summary>The card that had best make way for this one, and the power that comes or goes with it; null when it beats none and brings no power.</summary>
    public static (Card Worn, int Gain)? Exchange(Card card, int hero)
    {
        var (rules, worn) = (Slots.GetCardSlotInfosByRoleId(hero), Worn(hero));
        var now = PowerWith(hero, worn);
        return worn.Where(old => Slots.Takes(rules[old.cardPos], card.cardId))
            .Select(old => (Worn: old, Gain: PowerWith(hero, [.. worn.Select(other => other == old ? card : other)]) - now))
            .Where(swap => swap.Gain > 0 || CardSlotManager.Beats(card, swap.Worn))
            .OrderByDescending(static swap => swap.Gain).Select(static swap => ((Card, int)?)swap).FirstOrDefault();
    }

    private static List<Card> Worn(int hero) => Profile.GetEquipedCard().GetValueOrDefault(hero) ?? [];

    /// <summary>The strongest cards alone, and with room for one link or two; slots of their own bring the others.</summary>
    private static IEnumerable<CardLinkInfo[]> LinksToTry()
    {
        var links = Slots.CardLinkInfos.FindAll(static link => !link.cardRequires.isSpecialCondition);
        yield return [];
        for (var i = 0; i < links.Count; i++)
        {
            yield return [links[i]];
            for (var j = 0; j < i; j++) yield return [links[i], links[j]];
        }
    }

    /// <summary>Null when the links can't be had.</summary>
    private static List<Card>? With(CardLinkInfo[] links, Dictionary<int, CardAndSlotAttr> places, List<Card> cards, List<Card> strongest)
    {
        var seats = new DeckSeats(places);
        if (!links.All(link => seats.Complete(link, cards))) return null;
        foreach (var card in strongest) seats.Take(card);
        return seats.Deck;
    }

    /// <summary>The same for the same cards, in whichever slots.</summary>
    private static string NameOf(List<Card> deck) => string.Join(' ', deck.Select(static card => (card.cardId, card.index)).Order());

    private static int PowerWith(int hero, List<Card> deck)
    {
        var decks = Profile.GetEquipedCard();
        var worn = decks.GetValueOrDefault(hero);
        decks[hero] = deck;
        try
        {
            return Profile.GetPower(hero);
        }
        finally
        {
            if (worn != null) decks[hero] = worn;
            else decks.Remove(hero);
        }
    }
}
