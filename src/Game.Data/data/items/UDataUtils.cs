namespace Game.Data;

/// <summary>The kind of a row of the JSON tables.</summary>
public enum UDataType
{
    未定义 = 0, UDataItem = 1, UDataRole = 2, UDataSkill = 3, UDataBuff = 4, UDataEquip = 5, UDataShop = 6, UDatapayConfig = 7,
}

/// <summary>A parameter of the profile's save refresh, which ignores it.</summary>
public enum ItemType
{
    Gold = 0, Diamond = 1, StarDust = 2, Crystal = 3, VaskolFragment = 4, GuTaiLunFragment = 5, QuorrimFragment = 6, VelmaskFragment = 7,
    OstrivarFragment = 8, RMB = 9,
}

/// <summary>Tells rows of the JSON tables apart.</summary>
public static class UDataUtils
{
    private static readonly Dictionary<string, UDataType> typeCache = [];

    /// <summary>The row's kind; 未定义 if there is no row or its kind is unknown.</summary>
    public static UDataType GetDataType(UDataBase? data)
    {
        if (data == null || string.IsNullOrEmpty(data.dataType)) return UDataType.未定义;
        if (!typeCache.TryGetValue(data.dataType, out var type))
        {
            Enum.TryParse(data.dataType, out type);
            typeCache[data.dataType] = type;
        }
        return type;
    }

    public static UDataType GetDataTypeById(int id) => GetDataType(UDataManager.GetValueById(id));
    public static bool IsTypeOf(int id, UDataType type) => IsTypeOf(UDataManager.GetValueById(id), type);
    public static bool IsTypeOf(UDataBase? data, UDataType type) => data != null && GetDataType(data) == type;
}
