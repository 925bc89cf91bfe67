namespace Game;

/// <summary>What is fed to a card so that it rises: other cards, and experience books, which are listed like cards.</summary>
internal static class CardFood
{
    private const int MaterialSlots = 5;
    private const int MostBooksListed = 6;

    private static readonly ItemIdEnum[] Books = [ItemIdEnum.大经验书, ItemIdEnum.中经验书, ItemIdEnum.小经验书];

    public static void Add(DataManager profile, int cardId, int index, int cardPos)
    {
        Remove(profile, cardPos);
        GearNews.PlayPutIn();
        profile.cardForUpgrade.Add(new Card(cardId, index, cardPos));
        GearNews.Tell(new CardEquipedForUpgradeEvent(new Card(cardId, index, cardPos)));
    }

    public static void Remove(DataManager profile, int cardPos)
    {
        if (At(profile, cardPos) is not { } material) return;
        profile.cardForUpgrade.Remove(material);
        GearNews.Tell(new CardRemoveForUpgradeEvent(cardPos));
    }

    public static Card? At(DataManager profile, int cardPos)
        => profile.cardForUpgrade.Find(card => card.cardPos == cardPos);

    public static List<int> FreeSlots(DataManager profile)
        => Enumerable.Range(0, MaterialSlots).Where(slot => At(profile, slot) == null).ToList();

    /// <summary>
    /// What can be fed: up to six books, then unused cards, the weakest first. While a card rises, it and cards above
    /// <paramref name="LimitStart"/> stars are left out.
    /// </summary>
    public static List<Card> Choices(DataManager profile, CardAndSlotAttr type, int LimitStart)
    {
        var list = profile.GetUnUsedCardByAllRole(type, false);
        if (profile.upgradeCard is { } rising) list.RemoveAll(card => IsSame(card, rising) || card.star > LimitStart);

        var books = OwnedBooks().Take(MostBooksListed).ToList();
        list.InsertRange(0, Enumerable.Reverse(books));
        // With that many books, those chosen already stay in the list too.
        if (books.Count == MostBooksListed) return list;
        foreach (var chosen in profile.cardForUpgrade)
        {
            var at = list.FindIndex(card => IsSame(card, chosen));
            if (at >= 0) list.RemoveAt(at);
        }
        return list;
    }

    /// <summary>Each owned book, the big ones first.</summary>
    public static List<Card> AllBooks() => OwnedBooks().ToList();

    /// <summary>The experience that a card of so many stars needs from its first level on.</summary>
    public static int ExperienceUpTo(int star, int level)
    {
        var priceId = (int)ItemIdEnum.一星卡牌升级 + star - 1;
        var sum = 0;
        for (var i = 2; i <= level; i++)
        {
            var price = USDKUtils.UPay.GetPayConfigItem(priceId, i, UDealPayReason.升级, false);
            sum += price?.priceInFragments?.Find(part => part.itemId == (int)ItemIdEnum.卡牌经验)?.Count ?? 0;
        }
        return sum;
    }

    private static IEnumerable<Card> OwnedBooks()
        => from book in Books
           from i in Enumerable.Range(0, UDataSupport.Instance.GetItemCount((int)book))
           select new Card((int)book, i, -1);

    private static bool IsSame(Card a, Card b) => a.cardId == b.cardId && a.index == b.index;
}
