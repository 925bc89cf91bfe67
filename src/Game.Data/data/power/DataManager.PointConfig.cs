namespace Game.Data;

/// <summary>How base attributes turn into fighting values, by the hero's class.</summary>
public sealed partial class DataManager
{
    /// <summary>Each class must yield all seven fighting values.</summary>
    public PointConfig[] pointConfigs = [];

    public Dictionary<DerectAttrEnum, float> GetPointConfig(Dictionary<AttrEnum, float> attrDic, int roleId)
    {
        var type = (LMRType)(UDataManager.GetValueById<UDataItem>(roleId)?.roleType ?? 0);
        return FightingValues(attrDic, pointConfigs.Where(config => config.lmrType == type).SelectMany(static config => config.attrEnumConfigs));
    }

    /// <summary>Converts base attributes into fighting values.</summary>
    public static Dictionary<DerectAttrEnum, float> FightingValues(Dictionary<AttrEnum, float> points, IEnumerable<AttrEnumConfig> rows)
    {
        var values = new Dictionary<DerectAttrEnum, float>();
        foreach (var row in rows)
        {
            if (!points.TryGetValue(row.attrEnum, out var count))
            {
                DravoLog.Error($"没有找到角色的{row.attrEnum}属性");
                continue;
            }
            foreach (var add in row.attrAdds) values[add.derectAttr] = values.GetValueOrDefault(add.derectAttr) + add.addNum * count;
        }
        return values;
    }

    public sealed class PointConfig
    {
        public LMRType lmrType;
        public AttrEnumConfig[] attrEnumConfigs = [];
    }

    /// <summary>What one point of a base attribute gives. Only the fighting value and the number of each entry count.</summary>
    public sealed class AttrEnumConfig
    {
        public AttrEnum attrEnum;
        public AttrAdd[] attrAdds = [];
    }
}
