namespace Game;

/// <summary>What is fed to a card so that it rises: other cards, and experience books, which are listed like cards.</summary>
public static partial class DataManagerExternal
{
    private const int MaterialSlots = 5;
    private const int MostBooksListed = 6;

    private static readonly ItemIdEnum[] Books = [ItemIdEnum.大经验书, ItemIdEnum.中经验书, ItemIdEnum.小经验书];

    public static void AddCardForUpgrade(this DataManager instance, int cardId, int index, int cardPos)
    {
        instance.RemoveCardForUpgrade(cardPos);
        PlayPutIn();
        instance.cardForUpgrade.Add(new Card(cardId, index, cardPos));
        Tell(new CardEquipedForUpgradeEvent(new Card(cardId, index, cardPos)));
    }

    public static void RemoveCardForUpgrade(this DataManager instance, int cardPos)
    {
        if (instance.GetCardForUpgradeByCardPos(cardPos) is not { } material) return;
        instance.cardForUpgrade.Remove(material);
        Tell(new CardRemoveForUpgradeEvent(cardPos));
    }

    public static Card? GetCardForUpgradeByCardPos(this DataManager instance, int cardPos)
        => instance.cardForUpgrade.Find(card => card.cardPos == cardPos);

    public static List<int> GetEmptyCardSlotIndexForUpgrade(this DataManager instance)
        => Enumerable.Range(0, MaterialSlots).Where(slot => instance.GetCardForUpgradeByCardPos(slot) == null).ToList();

    /// <summary>
    /// What can be fed: up to six books, then unused cards, the weakest first. While a card rises, it and cards above
    /// <paramref name="LimitStart"/> stars are left out.
    /// </summary>
    public static List<Card> GetCardLstForUpgrade(this DataManager instance, CardAndSlotAttr type, int LimitStart)
    {
        var profile = DataManager.Instance;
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
    public static List<Card> GetAllExpCard(this DataManager instance) => OwnedBooks().ToList();

    /// <summary>The experience that a card of so many stars needs from its first level on.</summary>
    public static int GetCardUsedExpForUpLv(this DataManager instance, int star, int level)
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

    internal static void PlayPutIn()
    {
        if (!SoundManager.self.Exists()) return;
        SoundManager.self.SetEffectACStop();
        SoundManager.self.SetEffectAC(SoundManager.self.equipCard);
    }
}
