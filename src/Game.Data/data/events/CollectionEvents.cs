namespace Game.Data;

/// <summary>A capsule was equipped or unequipped.</summary>
public sealed class CapsuleEquipedEvent(bool isEquiped, Capsule capsule) : UGameEvent(CAPSULE_EQUIPED_EVENT)
{
    public const string CAPSULE_EQUIPED_EVENT = "CapsuleEquipedEvent";

    public bool isEquiped = isEquiped;
    public Capsule capsule = capsule;
}

public sealed class CapsuleUpLvEvent(bool isUp) : UGameEvent(CAPSULE_UPLV_EVENT)
{
    public const string CAPSULE_UPLV_EVENT = "CapsuleUpLvEvent";

    public bool isUp = isUp;
}

public sealed class CardCountChangeEvent(int id, int num) : UGameEvent(CARD_COUNT_CHANGE_EVENT)
{
    public const string CARD_COUNT_CHANGE_EVENT = "CardCountChangeEvent";

    public int itemId = id;
    public int nums = num;
}

/// <summary>A card was equipped or unequipped.</summary>
public sealed class CardEquipedEvent(bool isEquiped, bool isOneKey, Card card) : UGameEvent(CARD_EQUIPED_EVENT)
{
    public const string CARD_EQUIPED_EVENT = "CardEquipedEvent";

    public bool isEquiped = isEquiped;
    public bool isOneKey = isOneKey;
    public Card card = card;
}

/// <summary>A card was put among the upgrade materials.</summary>
public sealed class CardEquipedForUpgradeEvent(Card card) : UGameEvent(CARD_EQUIPED_FOR_UPGRADE_EVENT)
{
    public const string CARD_EQUIPED_FOR_UPGRADE_EVENT = "CardEquipedForUpgradeEvent";

    public Card card = card;
}

/// <summary>A card left on an expedition or came back.</summary>
public sealed class CardExpeditionEvent(bool isExpedition, Card card) : UGameEvent(CARD_EXPEDITION_EVENT)
{
    public const string CARD_EXPEDITION_EVENT = "CardExpeditionEvent";

    public bool isExpedition = isExpedition;
    public Card card = card;
}

/// <summary>The player got or lost a card.</summary>
public sealed class CardIndexChangeEvent(bool isAdd, int cardId, int index) : UGameEvent(CARD_INDEX_CHANGE_EVENT)
{
    public const string CARD_INDEX_CHANGE_EVENT = "CardIndexChangeEvent";

    public bool isAdd = isAdd;
    public int cardId = cardId;
    public int index = index;
}

/// <summary>A card left the upgrade materials.</summary>
public sealed class CardRemoveForUpgradeEvent(int cardPos) : UGameEvent(CARD_REMOVE_FOR_UPGRADE)
{
    public const string CARD_REMOVE_FOR_UPGRADE = "CardRemoveForUpgrade";

    public int cardPos = cardPos;
}

/// <summary>A rune was equipped or unequipped.</summary>
public sealed class RuneEquipedEvent(bool isEquiped, Rune rune) : UGameEvent(RUNE_EQUIPED_EVENT)
{
    public const string RUNE_EQUIPED_EVENT = "RuneEquipedEvent";

    public bool isEquiped = isEquiped;
    public Rune rune = rune;
}
