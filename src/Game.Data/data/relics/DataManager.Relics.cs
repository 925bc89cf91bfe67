namespace Game.Data;

/// <summary>The five relics are numbered from 0, and so are the nodes of each.</summary>
public sealed partial class DataManager
{
    private const int FirstNode = (int)ItemIdEnum.神器斐恩圣剑节点0;
    private const int NodesPerRelic = 10;

    /// <summary>The nodes of each relic that can still be levelled up, in the order in which they were unlocked.</summary>
    public OrderedDictionary<int, List<int>> dir_holyId_holyPointId_canLvUp = [];

    public int GetHolyItemId(int holyI) => holyI is >= 0 and <= 4 ? FirstRelic + holyI : FirstRelic;
    public int GetHolyPointSize() => NodesPerRelic;

    public int GetHolyItemPointId(ItemIdEnum holyItem, int holyItemPoint)
        => holyItem is >= ItemIdEnum.神器斐恩圣剑 and <= ItemIdEnum.神器卢玛光环
            ? FirstNode + ((int)holyItem - FirstRelic) * NodesPerRelic + holyItemPoint : FirstNode;
}
