namespace Game.Data;

/// <summary>The cards at the entrances of the expeditions. They also stay in the lists of equipped or unused cards.</summary>
internal static class ExpeditionCards
{
    /// <summary>A card's score by its stars: points for each level, and a fixed number of points.</summary>
    private static readonly (int PerLevel, int BasePoints)[] ExpeditionScores = [(5, 10), (8, 30), (15, 100), (25, 500), (50, 1200)];

    private static readonly SavedCollection<OrderedDictionary<int, List<Card>>> expeditionCards = new(
        "expeditionCard", text => SaveText.ParseMap(text, 3, numbers => new Card(numbers[0], numbers[1], numbers[2])),
        map => SaveText.OfMap(map, card => $"{card.cardId}_{card.index}_{card.cardPos}"), (id, _) => PlayerGear.IsCard(id));

    public static OrderedDictionary<int, List<Card>> dir_expeditionCard => expeditionCards.Value;

    public static void Load() => expeditionCards.Load();
    public static void Save() => expeditionCards.Save();

    public static void Send(int entrance, int cardId, int index, int cardPos)
    {
        GearEvents.PlayEquipSound();
        var card = new Card(cardId, index, cardPos);
        dir_expeditionCard.TryAdd(entrance, []);
        dir_expeditionCard[entrance].Add(card);
        expeditionCards.Save();
        GearEvents.Raise(new CardExpeditionEvent(isExpedition: true, card));
    }

    public static void Recall(int entrance, int cardId, int index)
    {
        if (Find(entrance, cardId, index) is not { } card) return;
        GearEvents.PlayUnequipSound();
        dir_expeditionCard[entrance].Remove(card);
        expeditionCards.Save();
        card.cardPos = -1;
        GearEvents.Raise(new CardExpeditionEvent(isExpedition: false, card));
    }

    /// <summary>Calls back all cards of an entrance without sending events.</summary>
    public static void RecallAll(int entrance)
    {
        if (dir_expeditionCard.Remove(entrance)) expeditionCards.Save();
    }

    public static Card? Find(int entrance, int cardId, int index)
        => dir_expeditionCard.GetValueOrDefault(entrance)?.Find(card => card.cardId == cardId && card.index == index);

    public static bool Has(int entrance, int cardId, int index)
        => Find(entrance, cardId, index) != null;

    public static Card? FindInSlot(int entrance, int pos)
        => dir_expeditionCard.GetValueOrDefault(entrance)?.Find(card => card.cardPos == pos);

    public static List<int> FreeSlots(int entrance, int cardSlotCount)
        => Enumerable.Range(0, Math.Max(cardSlotCount, 0))
            .Where(slot => FindInSlot(entrance, slot) == null).ToList();

    public static List<Card> Of(int entrance)
        => dir_expeditionCard.GetValueOrDefault(entrance) ?? [];

    /// <summary>
    /// The score of the cards, as a share of the score that the area asks for, up to 2. The expedition succeeds from
    /// <see cref="ExpeditionLoot.MinChance"/> on, and brings more the higher it is.
    /// </summary>
    public static float Chance(DataManager profile, int entrance)
    {
        const float maxChance = 2;
        if (profile.expeditionData.ElementAtOrDefault(entrance) is not { } expedition) return 0;
        if (profile.FindExpedition(expedition.expeditionAreaIndex, entrance) is not { } details) return 0;
        var score = 0f;
        foreach (var card in Of(entrance))
        {
            if (card.star is < 1 or > 5) continue;
            var (perLevel, basePoints) = ExpeditionScores[card.star - 1];
            score += card.level * perLevel + basePoints;
        }
        return MathF.Min(score / details.expeditionScore, maxChance);
    }

    /// <summary>Uses plain loops, because card lists call this for each of their cards.</summary>
    public static bool IsOnExpedition(Card card)
    {
        foreach (var (entrance, sentCards) in dir_expeditionCard)
        {
            if (entrance is < 0 or >= DataManager.expeditionDataNum) continue;
            foreach (var sentCard in sentCards)
            {
                if (sentCard.cardId == card.cardId && sentCard.index == card.index) return true;
            }
        }
        return false;
    }
}
