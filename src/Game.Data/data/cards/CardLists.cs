namespace Game.Data;

/// <summary>
/// The player's cards as the screens list them, by element and strength. A card without an element passes every element filter.
/// </summary>
internal static class CardLists
{
    private const int HighestStar = (int)CardStar.五星;

    /// <summary>The equipped cards of all heroes at the last call of <see cref="Full"/>; null before the first one.</summary>
    public static List<Card>? usedCard { get; set; }

    /// <summary>New <see cref="Card"/> objects for all owned cards, equipped or not.</summary>
    public static List<Card> All(CardAndSlotAttr type, bool fromBigToSmall)
    {
        var all =
            from id in PlayerGear.Cards.Owned.Ids
            where Fits(id, type)
            from index in PlayerGear.Cards.Owned.Indexes.GetValueOrDefault(id) ?? []
            select new Card(id, index, -1);
        var sorted = ByStrength(all, fromBigToSmall);
        return (fromBigToSmall ? sorted.ThenByDescending(card => card.cardId) : sorted.ThenBy(card => card.cardId)).ToList();
    }

    /// <summary>
    /// The owned copies by card id: the live map, or if <paramref name="isEquip"/> is false a copy of it that lists unequipped cards first.
    /// </summary>
    public static OrderedDictionary<int, List<int>> Indexes(DataManager profile, bool isEquip)
    {
        if (isEquip) return PlayerGear.Cards.Owned.Indexes;
        var freeFirst = new OrderedDictionary<int, List<int>>();
        foreach (var (id, indexes) in PlayerGear.Cards.Owned.Indexes)
        {
            freeFirst.Add(id, indexes.OrderBy(index => profile.IsCardEquiped(id, index, 0)).ToList());
        }
        return freeFirst;
    }

    /// <summary>
    /// The full list. The filters by element and by <paramref name="includeExped"/> apply to unused cards only. <paramref name="isUnEnquip"/>
    /// adds the equipped cards of all heroes, and limits the whole list to <paramref name="LimitStar"/> stars; only then
    /// <paramref name="forExpetion"/> leaves out every card that is on an expedition.
    /// </summary>
    public static List<Card> Full(
        CardAndSlotAttr type, bool fromBigToSmall, int LimitStar, bool isUnEnquip, bool includeExped, bool forExpetion)
    {
        var home = PlayerGear.Cards.Unused.Where(card => includeExped || !ExpeditionCards.IsAway(card));
        var free = Sorted(home.Where(card => Fits(card.cardId, type)), fromBigToSmall);
        usedCard = Sorted(PlayerGear.Cards.Worn.Values.SelectMany(deck => deck), fromBigToSmall);
        if (!isUnEnquip) return free;
        var all = free.Concat(usedCard).Where(card => card.star <= LimitStar);
        return forExpetion ? Sorted(all.Where(card => !ExpeditionCards.IsAway(card)), true) : all.ToList();
    }

    public static List<Card> Unused(CardAndSlotAttr type, bool fromBigToSmall)
        => Full(type, fromBigToSmall, HighestStar, false, false, false);

    public static List<Card>? Used() => usedCard;

    /// <summary>All cards that aren't on an expedition, with the equipped ones as they were at the last call of <see cref="Full"/>.</summary>
    public static List<Card> NotOnExpedition()
        => PlayerGear.Cards.Unused.Concat(usedCard ?? []).Where(card => !ExpeditionCards.IsAway(card)).ToList();

    /// <summary>Counts the copies of a card, without unused ones that are on an expedition.</summary>
    public static int Count(int cardId)
        => Full(CardAndSlotAttr.全, true, HighestStar, true, false, false).Count(card => card.cardId == cardId);

    /// <summary>All cards of the game by element, sorted by stars.</summary>
    public static Dictionary<CardAndSlotAttr, List<int>> ByElement()
    {
        var byElement = DataManagerExternal.AllCardIds.ToLookup(Element);
        return Enum.GetValues<CardAndSlotAttr>()
            .ToDictionary(element => element, element => byElement[element].OrderBy(FirstStars).ToList());
    }

    /// <summary>The cards of an element that the player owns.</summary>
    public static List<int> OwnedOf(DataManager profile, CardAndSlotAttr cardAttrType)
        => profile.dir_cardsGroupByAttr[cardAttrType].FindAll(id => UDataSupport.Instance.GetItemCount(id) > 0);

    public static List<int> OfStars(int starNum)
        => DataManagerExternal.AllCardIds.Where(id => FirstStars(id) == starNum).ToList();

    /// <summary>The cards of a grade and an element, or their pieces: either the flash cards among them or the others.</summary>
    public static List<int> Fitting(DataManager profile, CardStar star, CardAndSlotAttr attr, bool isFragment, bool isFlashCard)
    {
        var ids = attr == CardAndSlotAttr.全 ? OfStars((int)star)
            : profile.dir_cardsGroupByAttr[attr].Where(id => FirstStars(id) == (int)star);
        return ids.Where(id => IsFlash(id) == isFlashCard).Select(id => isFragment ? ItemRange.PieceOfCard(id) : id).ToList();
    }

    public static bool IsFlash(int cardId) => cardId != 0 && Enum.IsDefined((FlashCard)cardId);

    /// <summary>Copies with the same passive come one after another, so that they share a row in the lists.</summary>
    private static List<Card> Sorted(IEnumerable<Card> list, bool fromBigToSmall)
        => ByStrength(list, fromBigToSmall).ThenByDescending(card => card.cardId).ThenBy(card => card.skillIndex).ToList();

    private static IOrderedEnumerable<Card> ByStrength(IEnumerable<Card> list, bool fromBigToSmall)
        => fromBigToSmall ? list.OrderByDescending(card => card.star).ThenByDescending(card => card.level)
            : list.OrderBy(card => card.star).ThenBy(card => card.level);

    private static CardAndSlotAttr Element(int cardId) => (CardAndSlotAttr)(UDataManager.GetValueById<UDataItem>(cardId)?.cardType ?? 0);

    private static bool Fits(int cardId, CardAndSlotAttr type)
        => type == CardAndSlotAttr.全 || Element(cardId) == type || Element(cardId) == CardAndSlotAttr.全;

    private static int FirstStars(int cardId) => ConfigData.Instance.cardConfigData[cardId][1].stars;
}
