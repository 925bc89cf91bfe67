namespace Game.Framework;

/// <summary>Describes what a purchase was for, and the screen where it happened.</summary>
public sealed class ULogData
{
    public int pageName;
    /// <summary>A <see cref="UPayReason"/>.</summary>
    public int type;
    public int forItemId;
    public int itemCountOrLevel;

    /// <summary>A page below 1 means the top screen.</summary>
    public static ULogData Get(int type, int forItemId, int count, int pageName) => new()
    {
        type = type,
        forItemId = forItemId,
        itemCountOrLevel = count,
        pageName = pageName < 1 ? ULogPageManager.Instance.curTopPage : pageName,
    };

    /// <summary>Whether data is missing; logs what.</summary>
    public static bool IsNullOrEmpty(ULogData? data)
    {
        if (data == null)
        {
            DravoLog.Log("日志数据为空");
            return true;
        }
        if (data.type <= 0) DravoLog.Log("没有设置类型");
        if (data.forItemId <= 0) DravoLog.Log("没有设置消费/计费是为了什么物品");
        return data.type <= 0 || data.forItemId <= 0;
    }
}
