using System.Numerics;

namespace Game.Data;

/// <summary>Which cards lie in a hero's slots. An empty slot is for the caller to find.</summary>
public static partial class DataManagerExternal
{
    public static OrderedDictionary<int, List<Card>> dir_equipedCard => cards.Worn;
    public static List<Card> unusedCard => cards.Unused;

    public static void LoadEquipedCard(this DataManager instance)
    {
        cards.LoadWorn();
        CardLists.usedCard = null;
    }

    public static void LoadUnusedCard(this DataManager instnce) => cards.LoadUnused();
    public static void SaveEquipedCard(this DataManager instance) => cards.SaveWorn();
    public static void SaveUnusedCard(this DataManager instance) => cards.SaveUnused();

    /// <summary>Without <paramref name="Issend"/> nobody hears of it: for many cards at once.</summary>
    public static void SetCardEquiped(this DataManager instance, int playerId, int cardId, int index, int cardPos, bool Issend)
    {
        if (cards.PutOn(playerId, cardId, index, cardPos) is not { } card) return;
        // However many cards are put in within a moment, they sound once.
        instance.StopRoutine(nameof(DataManager.PlayEquipedCardSound));
        instance.StartRoutine(nameof(DataManager.PlayEquipedCardSound), 0.01f);
        if (Issend) GearNews.Tell(new CardEquipedEvent(true, false, card));
    }

    public static void SetCardUnEquiped(this DataManager instance, int playerId, int cardId, int index)
    {
        if (cards.TakeOff(playerId, cardId, index) is not { } card) return;
        GearNews.PlayTakenOut();
        GearNews.Tell(new CardEquipedEvent(false, false, card));
    }

    /// <summary>Nobody hears of it but the player.</summary>
    public static void SetAllCardUnEquiped(this DataManager instance, int playerId)
    {
        if (!dir_equipedCard.ContainsKey(playerId)) return;
        GearNews.PlayTakenOut();
        cards.TakeAllOff(playerId);
    }

    public static OrderedDictionary<int, List<Card>> GetEquipedCard(this DataManager instance)
    {
        for (var i = 0; i < dir_equipedCard.Count; i++)
        {
            var (hero, deck) = dir_equipedCard.GetAt(i);
            if (deck.Count > PlayerGear.CardSlots) dir_equipedCard[hero] = deck[..PlayerGear.CardSlots];
        }
        return dir_equipedCard;
    }

    public static List<Card> GetUnusedCard(this DataManager instance) => unusedCard;

    public static Card? GetEquipedCardByCardId(this DataManager instance, int playerId, int cardId, int index)
        => cards.Find(playerId, cardId, index);

    public static Card? GetEquipedCardByCardPos(this DataManager instance, int playerId, int pos) => cards.At(playerId, pos);

    public static List<int> GetEmptyCardSlotIndex(this DataManager instance, int playerId, int cardSlotCount)
        => cards.Slots(playerId, cardSlotCount, false);

    public static List<int> GetEquipCardSlotIndex(this DataManager instance, int playerId, int cardSlotCount)
        => cards.Slots(playerId, cardSlotCount, true);

    /// <summary>Whether the hero has the card; hero 0 asks for any hero of the roster.</summary>
    public static bool IsCardEquiped(this DataManager instance, int cardId, int index, int playerId)
        => playerId != 0 ? cards.Find(playerId, cardId, index) != null
            : instance._savePlayers.Any(player => cards.Find(player.itemId, cardId, index) != null);

    /// <summary>-1 when no hero has the card.</summary>
    public static int GetRoleByEquipCard(this DataManager instance, int cardId, int index)
    {
        for (var i = 0; i < ConfigData.Instance.roleConfigData.Count; i++)
        {
            var hero = (int)instance.GetPlayerItemId(i);
            if (cards.Find(hero, cardId, index) != null) return hero;
        }
        return -1;
    }

    /// <summary>The slot on which a dragged card falls: the nearest one within <paramref name="yuzhi"/>, or -1.</summary>
    public static int GetMinCardSlotIndex(this DataManager instance, List<CardSlotPos>? cardSlotPos, Vector2 cardPos, float yuzhi)
        => DropPlace.Find(cardSlotPos, slot => slot.cardSlotIndex, slot => slot.cardSlotPos, cardPos, yuzhi);
}
