namespace Game.Screens;

/// <summary>Finds slots for cards: whoever sits where another one has to go moves on to a slot that takes him as well.</summary>
internal sealed class DeckSeats(Dictionary<int, CardAndSlotAttr> places)
{
    private readonly Dictionary<int, Card> seated = [];

    public List<Card> Deck => [.. seated.OrderBy(static seat => seat.Key).Select(static seat => new Card(seat.Value.cardId, seat.Value.index, seat.Key))];

    /// <summary>False when no slot can be cleared for it.</summary>
    public bool Take(Card card) => seated.ContainsValue(card) || Seat(card, []);

    /// <summary>Seats the first cards that complete a link, unless those that sit already do.</summary>
    public bool Complete(CardLinkInfo link, List<Card> cards)
    {
        var used = new List<Card>();
        foreach (var need in link.cardRequires.nomalLink.linkCardNomals)
        {
            var card = seated.Values.Concat(cards)
                .FirstOrDefault(card => !used.Contains(card) && CardSlotManager.ElementOf(card.cardId) == need.type && card.star >= need.starts);
            if (card == null || !Take(card)) return false;
            used.Add(card);
        }
        return true;
    }

    private bool Seat(Card card, List<int> tried)
    {
        var element = CardSlotManager.ElementOf(card.cardId);
        // Where it lies already, it stays if it can; slots for any card are kept for others.
        foreach (var (slot, type) in places.OrderBy(place => place.Key == card.cardPos ? 0 : place.Value == element ? 1 : 2).ThenBy(static place => place.Key))
        {
            if (tried.Contains(slot) || !CardSlotManager.Fits(element, type)) continue;
            tried.Add(slot);
            if (seated.TryGetValue(slot, out var other) && !Seat(other, tried)) continue;
            seated[slot] = card;
            return true;
        }
        return false;
    }
}
