namespace Game.Data;

/// <summary>The number of diamond purchases in an event changed.</summary>
public sealed class ActivityChangeEvent() : UGameEvent(ACTIVITY_CHANGE_TAG)
{
    public const string ACTIVITY_CHANGE_TAG = "ActivityChangeEvent";
}

/// <summary>Stamina came back.</summary>
public sealed class EnergyAddEvent() : UGameEvent(ENERGY_ADD_EVENT)
{
    public const string ENERGY_ADD_EVENT = "EnergyAddEvent";
}

/// <summary>Trial energy came back.</summary>
public sealed class GeneEnergyAddEvent() : UGameEvent(GENEENERGY_ADD_EVENT)
{
    public const string GENEENERGY_ADD_EVENT = "GeneEnergyAddEvent";
}

/// <summary>An item was added or used.</summary>
public sealed class ItemCountChangeEvent(int id, int num) : UGameEvent(ITEM_COUNT_CHANGE_EVENT)
{
    public const string ITEM_COUNT_CHANGE_EVENT = "ItemCountChangeEvent";

    public int itemId = id;
    public int nums = num;
}

/// <summary>An item's level rose.</summary>
public sealed class ItemUpgradeEvent(int id, int lv) : UGameEvent(ITEM_UPGRADE_EVENT)
{
    public const string ITEM_UPGRADE_EVENT = "ItemUpgradeEvent";

    public int itemId = id;
    public int upLv = lv;
}

/// <summary>The player level rose.</summary>
public sealed class RoleUpLvEvent(int id, int lv) : UGameEvent(ROLE_UPLV_EVENT)
{
    public const string ROLE_UPLV_EVENT = "RoleUpLvEvent";

    public int itemId = id;
    public int addLv = lv;
}
