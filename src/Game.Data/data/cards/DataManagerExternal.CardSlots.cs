using System.Numerics;

namespace Game.Data;

/// <summary>Which cards the heroes have in their slots. To equip a card, the caller has to pass an empty slot.</summary>
public static partial class DataManagerExternal
{
    internal const int AnyHero = 0;

    public static OrderedDictionary<int, List<Card>> dir_equipedCard => cards.Equipped;
    public static List<Card> unusedCard => cards.Unused;

    public static void LoadEquipedCard(this DataManager instance)
    {
        cards.LoadEquipped();
        CardLists.LastEquippedCards = null;
    }

    public static void LoadUnusedCard(this DataManager instance) => cards.LoadUnused();
    public static void SaveEquipedCard(this DataManager instance) => cards.SaveEquipped();
    public static void SaveUnusedCard(this DataManager instance) => cards.SaveUnused();

    /// <summary>Sends no event if <paramref name="Issend"/> is false, for example when many cards are equipped at once.</summary>
    public static void SetCardEquiped(this DataManager instance, int playerId, int cardId, int index, int cardPos, bool Issend)
    {
        if (cards.Equip(playerId, cardId, index, cardPos) is not { } card) return;
        // Restart the sound, so that several cards equipped within a moment play it only once.
        instance.RestartRoutine(nameof(DataManager.PlayEquipedCardSound), 0.01f);
        if (Issend) GearEvents.Raise(new CardEquipedEvent(isEquiped: true, isOneKey: false, card));
    }

    public static void SetCardUnEquiped(this DataManager instance, int playerId, int cardId, int index)
    {
        if (cards.Unequip(playerId, cardId, index) is not { } card) return;
        GearEvents.PlayUnequipSound();
        GearEvents.Raise(new CardEquipedEvent(isEquiped: false, isOneKey: false, card));
    }

    /// <summary>Plays the sound, but sends no event.</summary>
    public static void SetAllCardUnEquiped(this DataManager instance, int playerId)
    {
        if (!dir_equipedCard.ContainsKey(playerId)) return;
        GearEvents.PlayUnequipSound();
        cards.UnequipAll(playerId);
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

    public static Card? GetEquipedCardByCardPos(this DataManager instance, int playerId, int pos) => cards.FindInSlot(playerId, pos);

    public static List<int> GetEmptyCardSlotIndex(this DataManager instance, int playerId, int cardSlotCount)
        => cards.Slots(playerId, cardSlotCount, isTaken: false);

    public static List<int> GetEquipCardSlotIndex(this DataManager instance, int playerId, int cardSlotCount)
        => cards.Slots(playerId, cardSlotCount, isTaken: true);

    /// <summary>Whether the hero, or <see cref="AnyHero"/> of the roster, has the card equipped.</summary>
    public static bool IsCardEquiped(this DataManager instance, int cardId, int index, int playerId)
    {
        if (playerId != AnyHero) return cards.Find(playerId, cardId, index) != null;
        return instance._savePlayers.Any(player => cards.Find(player.itemId, cardId, index) != null);
    }

    /// <summary>The hero who has the card equipped, or -1.</summary>
    public static int GetRoleByEquipCard(this DataManager instance, int cardId, int index)
    {
        for (var i = 0; i < ConfigData.Instance.roleConfigData.Count; i++)
        {
            var hero = (int)instance.GetPlayerItemId(i);
            if (cards.Find(hero, cardId, index) != null) return hero;
        }
        return -1;
    }

    /// <summary>The slot on which a dragged card is dropped: the nearest one within the distance <paramref name="yuzhi"/>, or -1.</summary>
    public static int GetMinCardSlotIndex(this DataManager instance, List<CardSlotPos>? cardSlotPos, Vector2 cardPos, float yuzhi)
        => DropTarget.Find(cardSlotPos, slot => slot.cardSlotIndex, slot => slot.cardSlotPos, cardPos, yuzhi);
}
