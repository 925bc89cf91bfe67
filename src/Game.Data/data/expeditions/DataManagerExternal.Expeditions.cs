namespace Game.Data;

public static partial class DataManagerExternal
{
    public static OrderedDictionary<int, List<Card>> dir_expeditionCard => ExpeditionCards.dir_expeditionCard;

    public static void LoadExpeditionCard(this DataManager instance) => ExpeditionCards.Load();
    public static void SaveExpeditionCard(this DataManager instance) => ExpeditionCards.Save();
    public static void SetCardExpedition(this DataManager instance, int entranceId, int cardId, int index, int cardPos)
        => ExpeditionCards.Send(entranceId, cardId, index, cardPos);
    public static void SetCardUnExpedition(this DataManager instance, int entranceId, int cardId, int index)
        => ExpeditionCards.Recall(entranceId, cardId, index);
    public static void SetAllCardUnExpedition(this DataManager instance, int entranceId) => ExpeditionCards.RecallAll(entranceId);
    public static Card? GetExpeditionCardByCardId(this DataManager instance, int entranceId, int cardId, int index)
        => ExpeditionCards.Find(entranceId, cardId, index);
    public static bool IsCardExpediting(this DataManager instance, int entranceId, int cardId, int index)
        => ExpeditionCards.Has(entranceId, cardId, index);
    /// <summary>Whether the card is on any expedition.</summary>
    public static bool IsCardOnExpedition(this DataManager instance, int cardId, int index)
        => ExpeditionCards.IsOnExpedition(new Card(cardId, index, -1));
    public static Card? GetExpeditionCardByCardPos(this DataManager instance, int entranceId, int pos)
        => ExpeditionCards.FindInSlot(entranceId, pos);
    public static List<int> GetEmptyCardSlotIndexForExpedition(this DataManager instance, int entranceId, int cardSlotCount)
        => ExpeditionCards.FreeSlots(entranceId, cardSlotCount);
    public static List<Card> GetCardLstForExpedition(this DataManager instance, int entranceId) => ExpeditionCards.Of(entranceId);
    public static float GetPercentOfExpeditionCard(this DataManager instance, int entranceId)
        => ExpeditionCards.Chance(instance, entranceId);
}
