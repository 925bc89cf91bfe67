using System.Numerics;

namespace Game;

/// <summary>Which cards lie in a hero's slots. An empty slot is for the caller to find.</summary>
public static partial class DataManagerExternal
{
    public static OrderedDictionary<int, List<Card>> dir_equipedCard => cards.Worn;
    public static List<Card> unusedCard => cards.Unused;

    public static void LoadEquipedCard(this DataManager instance)
    {
        cards.LoadWorn();
        usedCard = null;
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
        if (Issend) Tell(new CardEquipedEvent(true, false, card));
    }

    public static void SetCardUnEquiped(this DataManager instance, int playerId, int cardId, int index)
    {
        if (cards.TakeOff(playerId, cardId, index) is not { } card) return;
        PlayTakenOff();
        Tell(new CardEquipedEvent(false, false, card));
    }

    /// <summary>Nobody hears of it but the player.</summary>
    public static void SetAllCardUnEquiped(this DataManager instance, int playerId)
    {
        if (!dir_equipedCard.ContainsKey(playerId)) return;
        PlayTakenOff();
        cards.TakeAllOff(playerId);
    }

    public static OrderedDictionary<int, List<Card>> GetEquipedCard(this DataManager instance)
    {
        for (var i = 0; i < dir_equipedCard.Count; i++)
        {
            var (hero, deck) = dir_equipedCard.GetAt(i);
            if (deck.Count > CardSlots) dir_equipedCard[hero] = deck[..CardSlots];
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
        => NearestSlot(cardSlotPos, slot => slot.cardSlotIndex, slot => slot.cardSlotPos, cardPos, yuzhi);

    private static int NearestSlot<T>(List<T>? slots, Func<T, int> number, Func<T, Vector2> place, Vector2 drop, float reach)
    {
        if (slots is not { Count: > 0 }) return -1;
        var nearest = slots.MinBy(slot => Vector2.Distance(place(slot), drop))!;
        return Vector2.Distance(place(nearest), drop) <= reach ? number(nearest) : -1;
    }

    private static void PlayTakenOff()
    {
        if (SoundManager.self.Exists()) SoundManager.self.SetEffectAC(SoundManager.self.unEquipCard);
    }

    private static void Tell(UGameEvent news) => UGameEventDispatcher.dispatcherEvent(null, news);
}
