namespace Game.Data;

/// <summary>The materials for levelling up a card: other cards, and experience books, which are listed like cards.</summary>
internal static class CardMaterials
{
    private const int MaterialSlots = 5;
    private const int MaxBooksListed = 6;

    private static readonly ItemIdEnum[] Books = [ItemIdEnum.大经验书, ItemIdEnum.中经验书, ItemIdEnum.小经验书];

    public static void Add(DataManager profile, int cardId, int index, int cardPos)
    {
        Remove(profile, cardPos);
        GearEvents.PlayEquipSound();
        profile.cardForUpgrade.Add(new Card(cardId, index, cardPos));
        GearEvents.Raise(new CardEquipedForUpgradeEvent(new Card(cardId, index, cardPos)));
    }

    public static void Remove(DataManager profile, int cardPos)
    {
        if (FindInSlot(profile, cardPos) is not { } material) return;
        profile.cardForUpgrade.Remove(material);
        GearEvents.Raise(new CardRemoveForUpgradeEvent(cardPos));
    }

    public static Card? FindInSlot(DataManager profile, int cardPos)
        => profile.cardForUpgrade.Find(card => card.cardPos == cardPos);

    public static List<int> FreeSlots(DataManager profile)
        => Enumerable.Range(0, MaterialSlots).Where(slot => FindInSlot(profile, slot) == null).ToList();

    /// <summary>
    /// The materials that can still be added: up to six books, then unused cards, the weakest first. If a card is selected for levelling up, it
    /// and all cards above <paramref name="maxStars"/> stars are left out.
    /// </summary>
    public static List<Card> Choices(DataManager profile, CardAndSlotAttr element, int maxStars)
    {
        var list = CardLists.Unused(element, isDescending: false);
        if (profile.upgradeCard is { } upgradeCard) list.RemoveAll(card => card.IsSame(upgradeCard) || card.star > maxStars);
        list.RemoveAll(IsMaterial);
        return [.. OwnedBooks().Where(book => !IsMaterial(book)).Take(MaxBooksListed).Reverse(), .. list];

        bool IsMaterial(Card card) => profile.cardForUpgrade.Exists(material => card.IsSame(material));
    }

    public static bool HasBooks => Array.Exists(Books, static book => UDataSupport.Instance.GetItemCount((int)book) > 0);

    /// <summary>One entry for each owned book, the largest kind first.</summary>
    public static List<Card> AllBooks() => OwnedBooks().ToList();

    /// <summary>The total experience that a card with this number of stars needs from level 1 to <paramref name="level"/>.</summary>
    public static int ExperienceUpTo(int star, int level)
        => Enumerable.Range(2, Math.Max(level - 1, 0)).Sum(nextLevel => CardGrowth.Price(star, nextLevel));

    private static IEnumerable<Card> OwnedBooks()
        => from book in Books
           from i in Enumerable.Range(0, UDataSupport.Instance.GetItemCount((int)book))
           select new Card((int)book, i, -1);
}
