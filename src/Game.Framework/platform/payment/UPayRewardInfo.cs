namespace Game.Framework;

public enum UPayRewardType { 添加物品 = 1, 升级物品, 保存键值 }

/// <summary>One reward of a purchase, written as "type$item$count$key$value".</summary>
public sealed class UPayRewardInfo
{
    public UPayRewardType type;
    public int itemId = -1;
    public int count = -1;
    public string key = "";
    public string value = "";

    /// <summary>Returns null for an empty text, and for an invalid one, which is logged.</summary>
    public static UPayRewardInfo? Parse(string data)
    {
        if (data == "") return null;
        var parts = data.Split('$');
        if (parts.Length >= 5 && int.TryParse(parts[0], out var type)
            && int.TryParse(parts[1], out var itemId) && int.TryParse(parts[2], out var count))
        {
            return new UPayRewardInfo { type = (UPayRewardType)type, itemId = itemId, count = count, key = parts[3], value = parts[4] };
        }
        DravoLog.Error("the price table has a reward that can't be read: " + data);
        return null;
    }

    public void Give()
    {
        switch (type)
        {
            case UPayRewardType.添加物品: UInnerDataManager.ChangeItemCount(itemId, count); break;
            case UPayRewardType.升级物品: UInnerDataManager.UpgradeItemLevel(itemId, count); break;
            case UPayRewardType.保存键值: UPlayerUtils.Save(key, value); break;
        }
    }
}
