namespace Game.Data;

/// <summary>Which cards the player owns.</summary>
public static partial class DataManagerExternal
{
    private static HeroGear<Card> cards => PlayerGear.Cards;

    public static List<int> playerCard => cards.Owned.Ids;
    public static OrderedDictionary<int, List<int>> cardIndexDic => cards.Owned.Indexes;

    internal static IEnumerable<int> AllCardIds => Enumerable.Range((int)ItemIdEnum.CardStart, ConfigData.Instance.cardConfigData.Count);

    public static void LoadCard(this DataManager instance) => cards.Owned.RefreshIds(AllCardIds);
    public static void LoadCardIndexDic(this DataManager instance) => cards.Owned.Load();
    public static void SaveCardIndexDic(this DataManager instance) => cards.Owned.Save();

    public static List<int> GetCard(this DataManager instance) => playerCard;

    /// <summary>Adds a new, unused card with its own passive skill.</summary>
    public static void AddCardIndex(this DataManager instance, int itemId)
        => UDataSupport.Instance.SetCardSkillIndex(itemId, cards.Create(itemId));

    /// <summary>Deletes a card with all its saved data, so that its index can be used again.</summary>
    public static void RemoveCardIndex(this DataManager instance, int itemId, int index, int pos)
    {
        cards.Delete(itemId, index);
        UDataSupport.Instance.DeleteCardLevelData(itemId, index);
        UDataSupport.Instance.DeleteCardSkillIndexData(itemId, index);
        UDataSupport.Instance.DeleteCardExpData(itemId, index);
        CardValues.DeletePercents(itemId, index);
        CardValues.DeleteBreakThrough(itemId, index);
        RefiningRanges.DeleteDrawn(itemId, index);
        UGameEventDispatcher.DispatchSafely(new CardIndexChangeEvent(isAdd: false, itemId, index));
    }

    /// <summary>Whether the player still owns this copy of a card, or at least one of these books.</summary>
    public static bool HasCard(this DataManager instance, int cardId, int index)
    {
        if (ItemRange.IsCardBook(cardId)) return UDataSupport.Instance.GetItemCount(cardId) > 0;
        return cardIndexDic.GetValueOrDefault(cardId)?.Contains(index) == true;
    }

    /// <summary>Whether the player owns this copy of a card. True for any index if the player once had copies but has none left.</summary>
    public static bool GetCardIndex(this DataManager instance, int itemId, int index, int pos)
        => cardIndexDic.TryGetValue(itemId, out var indexes) && (indexes.Count == 0 || indexes.Contains(index));
}
