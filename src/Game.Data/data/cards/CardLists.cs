namespace Game.Data;

/// <summary>
/// The player's cards as the screens list them, by element and strength. A card without an element passes every element filter.
/// </summary>
internal static class CardLists
{
    private const int MaxStars = (int)CardStar.五星;

    /// <summary>
    /// The equipped cards of all heroes at the last call of <see cref="Unused"/>, <see cref="Full"/> or <see cref="Count"/>, which all update this
    /// list; null before the first one.
    /// </summary>
    public static List<Card>? LastEquippedCards { get; set; }

    /// <summary>New <see cref="Card"/> objects for all owned cards, equipped or not.</summary>
    public static List<Card> All(CardAndSlotAttr element, bool isDescending)
    {
        var cards =
            from id in PlayerGear.Cards.Owned.Ids
            where MatchesElement(id, element)
            from index in PlayerGear.Cards.Owned.Indexes.GetValueOrDefault(id) ?? []
            select new Card(id, index, -1);
        var sorted = ByStrength(cards, isDescending);
        return (isDescending ? sorted.ThenByDescending(card => card.cardId) : sorted.ThenBy(card => card.cardId)).ToList();
    }

    /// <summary>
    /// The owned copies by card id: the live map, or if <paramref name="isInSavedOrder"/> is false a copy of it that lists unequipped cards first.
    /// </summary>
    public static OrderedDictionary<int, List<int>> Indexes(DataManager profile, bool isInSavedOrder)
    {
        if (isInSavedOrder) return PlayerGear.Cards.Owned.Indexes;
        var unequippedFirst = new OrderedDictionary<int, List<int>>();
        foreach (var (id, indexes) in PlayerGear.Cards.Owned.Indexes)
        {
            unequippedFirst.Add(id, indexes.OrderBy(index => profile.IsCardEquiped(id, index, DataManagerExternal.AnyHero)).ToList());
        }
        return unequippedFirst;
    }

    /// <summary>
    /// The cards of <see cref="Unused"/>. <paramref name="includesEquipped"/> adds the equipped cards of all heroes, of every element, and limits
    /// the whole list to <paramref name="maxStars"/> stars; only then <paramref name="isForExpedition"/> leaves out every card that is on an
    /// expedition. Also updates <see cref="LastEquippedCards"/>.
    /// </summary>
    public static List<Card> Full(
        CardAndSlotAttr element, bool isDescending, int maxStars, bool includesEquipped, bool includesOnExpedition, bool isForExpedition)
    {
        var unusedCards = Unused(element, isDescending, includesOnExpedition);
        if (!includesEquipped) return unusedCards;
        var cards = unusedCards.Concat(LastEquippedCards!).Where(card => card.star <= maxStars);
        return isForExpedition ? Sorted(cards.Where(card => !ExpeditionCards.IsOnExpedition(card)), isDescending: true) : cards.ToList();
    }

    /// <summary>The cards that no hero has equipped. Also updates <see cref="LastEquippedCards"/>.</summary>
    public static List<Card> Unused(CardAndSlotAttr element, bool isDescending, bool includesOnExpedition = false)
    {
        var availableCards = PlayerGear.Cards.Unused.Where(card => includesOnExpedition || !ExpeditionCards.IsOnExpedition(card));
        // Sorting draws the passives of cards that have none yet, so the order of the two lists matters.
        var unusedCards = Sorted(availableCards.Where(card => MatchesElement(card.cardId, element)), isDescending);
        LastEquippedCards = Sorted(PlayerGear.Cards.Equipped.Values.SelectMany(deck => deck), isDescending);
        return unusedCards;
    }

    /// <summary>All cards that aren't on an expedition, with the equipped ones as in <see cref="LastEquippedCards"/>.</summary>
    public static List<Card> NotOnExpedition()
        => PlayerGear.Cards.Unused.Concat(LastEquippedCards ?? []).Where(card => !ExpeditionCards.IsOnExpedition(card)).ToList();

    /// <summary>Counts the copies of a card, without unused ones that are on an expedition.</summary>
    public static int Count(int cardId)
        => Full(CardAndSlotAttr.全, isDescending: true, MaxStars, includesEquipped: true, includesOnExpedition: false, isForExpedition: false)
            .Count(card => card.cardId == cardId);

    /// <summary>All cards of the game by element, sorted by stars.</summary>
    public static Dictionary<CardAndSlotAttr, List<int>> ByElement()
    {
        var byElement = DataManagerExternal.AllCardIds.ToLookup(Element);
        return Enum.GetValues<CardAndSlotAttr>()
            .ToDictionary(element => element, element => byElement[element].OrderBy(BaseStars).ToList());
    }

    /// <summary>The cards of an element that the player owns.</summary>
    public static List<int> OwnedOfElement(DataManager profile, CardAndSlotAttr element)
        => profile.dir_cardsGroupByAttr[element].FindAll(id => UDataSupport.Instance.GetItemCount(id) > 0);

    public static List<int> OfStars(int stars)
        => DataManagerExternal.AllCardIds.Where(id => BaseStars(id) == stars).ToList();

    /// <summary>The cards of a grade and an element, or their pieces: either the flash cards among them or the others.</summary>
    public static List<int> Matching(DataManager profile, CardStar star, CardAndSlotAttr element, bool isFragment, bool isFlashCard)
    {
        var ids = element == CardAndSlotAttr.全
            ? OfStars((int)star)
            : profile.dir_cardsGroupByAttr[element].Where(id => BaseStars(id) == (int)star);
        return ids.Where(id => IsFlash(id) == isFlashCard).Select(id => isFragment ? ItemRange.PieceOfCard(id) : id).ToList();
    }

    public static bool IsFlash(int cardId) => cardId != 0 && Enum.IsDefined((FlashCard)cardId);

    /// <summary>Copies with the same passive come one after another, so that they share a row in the lists.</summary>
    private static List<Card> Sorted(IEnumerable<Card> list, bool isDescending)
        => ByStrength(list, isDescending).ThenByDescending(card => card.cardId).ThenBy(card => card.skillIndex).ToList();

    private static IOrderedEnumerable<Card> ByStrength(IEnumerable<Card> list, bool isDescending)
        => isDescending
            ? list.OrderByDescending(card => card.star).ThenByDescending(card => card.level)
            : list.OrderBy(card => card.star).ThenBy(card => card.level);

    private static CardAndSlotAttr Element(int cardId) => (CardAndSlotAttr)(UDataManager.GetValueById<UDataItem>(cardId)?.cardType ?? 0);

    private static bool MatchesElement(int cardId, CardAndSlotAttr element)
        => element == CardAndSlotAttr.全 || Element(cardId) == element || Element(cardId) == CardAndSlotAttr.全;

    private static int BaseStars(int cardId) => ConfigData.Instance.cardConfigData[cardId][1].stars;
}
