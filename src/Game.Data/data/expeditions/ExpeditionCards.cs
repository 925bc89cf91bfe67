namespace Game.Data;

/// <summary>The cards at the entrances of the expeditions. They also stay in the lists of equipped or unused cards.</summary>
internal static class ExpeditionCards
{
    /// <summary>A card's score by its stars: points for each level, and a fixed number of points.</summary>
    private static readonly (int PerLevel, int Own)[] ExpeditionScores = [(5, 10), (8, 30), (15, 100), (25, 500), (50, 1200)];

    private static readonly SavedCollection<OrderedDictionary<int, List<Card>>> awayCards = new(
        "expeditionCard", text => SaveText.Map(text, 3, numbers => new Card(numbers[0], numbers[1], numbers[2])),
        map => SaveText.OfMap(map, card => $"{card.cardId}_{card.index}_{card.cardPos}"), (id, _) => PlayerGear.IsCard(id));

    public static OrderedDictionary<int, List<Card>> dir_expeditionCard => awayCards.Value;

    public static void Load() => awayCards.Load();
    public static void Save() => awayCards.Save();

    public static void Send(int entranceId, int cardId, int index, int cardPos)
    {
        GearEvents.PlayEquipSound();
        var card = new Card(cardId, index, cardPos);
        dir_expeditionCard.TryAdd(entranceId, []);
        dir_expeditionCard[entranceId].Add(card);
        awayCards.Save();
        GearEvents.Raise(new CardExpeditionEvent(true, card));
    }

    public static void CallBack(int entranceId, int cardId, int index)
    {
        if (Find(entranceId, cardId, index) is not { } card) return;
        GearEvents.PlayUnequipSound();
        dir_expeditionCard[entranceId].Remove(card);
        awayCards.Save();
        card.cardPos = -1;
        GearEvents.Raise(new CardExpeditionEvent(false, card));
    }

    /// <summary>Calls back all cards of an entrance without sending events.</summary>
    public static void CallAllBack(int entranceId)
    {
        if (dir_expeditionCard.Remove(entranceId)) awayCards.Save();
    }

    public static Card? Find(int entranceId, int cardId, int index)
        => dir_expeditionCard.GetValueOrDefault(entranceId)?.Find(card => card.cardId == cardId && card.index == index);

    public static bool Has(int entranceId, int cardId, int index)
        => Find(entranceId, cardId, index) != null;

    public static Card? At(int entranceId, int pos)
        => dir_expeditionCard.GetValueOrDefault(entranceId)?.Find(card => card.cardPos == pos);

    public static List<int> FreeSlots(int entranceId, int cardSlotCount)
        => Enumerable.Range(0, Math.Max(cardSlotCount, 0))
            .Where(slot => At(entranceId, slot) == null).ToList();

    public static List<Card> Of(int entranceId)
        => dir_expeditionCard.GetValueOrDefault(entranceId) ?? [];

    /// <summary>
    /// The score of the cards, as a share of the score that the area asks for, up to 2. The expedition succeeds from
    /// <see cref="ExpeditionLoot.MinChance"/> on, and brings more the higher it is.
    /// </summary>
    public static float Chance(DataManager profile, int entranceId)
    {
        const float maxChance = 2;
        if (profile.expeditionData.ElementAtOrDefault(entranceId) is not { } entrance) return 0;
        if (profile.ExpeditionAt(entrance.expeditionAreaIndex, entranceId) is not { } area) return 0;
        var score = 0f;
        foreach (var card in Of(entranceId))
        {
            if (card.star is < 1 or > 5) continue;
            var (perLevel, own) = ExpeditionScores[card.star - 1];
            score += card.level * perLevel + own;
        }
        return MathF.Min(score / area.expeditionScore, maxChance);
    }

    /// <summary>Uses plain loops, because card lists call this for each of their cards.</summary>
    public static bool IsAway(Card card)
    {
        foreach (var (entrance, sent) in dir_expeditionCard)
        {
            if (entrance is < 0 or >= DataManager.expeditionDataNum) continue;
            foreach (var other in sent)
            {
                if (other.cardId == card.cardId && other.index == card.index) return true;
            }
        }
        return false;
    }
}
