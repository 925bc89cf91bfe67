namespace Game.Framework;

/// <summary>One entry of a server message: "type_item_count".</summary>
public sealed record GRewardItem(int itemId, int count, int typeId, GRewardType type)
{
    /// <summary>Returns null if a part is missing. A part that isn't a number counts as 0.</summary>
    public static GRewardItem? Parse(string entry)
    {
        if (entry.Split('_') is not [var kind, var item, var amount, ..]) return null;
        var typeId = Texts.ToInt(kind);
        var itemId = Texts.ToInt(item);
        return new GRewardItem(itemId, Texts.ToInt(amount), typeId, GetRewardType(typeId, itemId));
    }

    private static GRewardType GetRewardType(int typeId, int itemId) => (typeId, itemId) switch
    {
        (1, _) => GRewardType.添加物品,
        (2, _) => GRewardType.升级物品,
        (3, -1) => GRewardType.开启全关卡,
        (3, 0) => GRewardType.解锁后面关卡,
        (3, 1) => GRewardType.解锁到指定关卡,
        (3, _) => GRewardType.添加物品,
        _ => GRewardType.类型未知,
    };
}
