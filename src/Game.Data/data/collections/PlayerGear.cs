namespace Game.Data;

/// <summary>The player's cards and capsules, equipped or not.</summary>
internal static class PlayerGear
{
    public const int CardSlots = 8;
    public const int CapsuleSlots = 6;

    public static readonly HeroGear<Card> Cards = new(
        "CardIndexDic", "equipedCard", "unusedCard", CardSlots, (cardId, index, cardPos) => new Card(cardId, index, cardPos), IsCard);

    public static readonly HeroGear<Capsule> Capsules = new(
        "CapsuleIndexDic", "equipedCapsule", "unusedCapsule", CapsuleSlots, (id, index, pos) => new Capsule(id, index, pos),
        id => ConfigData.Instance.capsuleConfidData.ContainsKey(id));

    /// <summary>Experience books are kept among the cards, and so count as cards here.</summary>
    public static bool IsCard(int id) => ItemRange.IsCardBook(id) || ConfigData.Instance.cardConfigData.ContainsKey(id);

    public static IOrderedEnumerable<Capsule> BestFirst(IEnumerable<Capsule> list)
        => list.OrderByDescending(capsule => capsule.star).ThenByDescending(capsule => capsule.level).ThenByDescending(capsule => capsule.id);
}
