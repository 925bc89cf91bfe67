namespace Game.Data;

/// <summary>How base attributes turn into fighting values, by the hero's class.</summary>
public sealed partial class DataManager
{
    /// <summary>Each class must yield all seven fighting values.</summary>
    public PointConfig[] pointConfigs = [];

    public Dictionary<DerectAttrEnum, float> GetPointConfig(Dictionary<AttrEnum, float> attrDic, int roleId)
    {
        var values = new Dictionary<DerectAttrEnum, float>();
        var type = (LMRType)(UDataManager.GetValueById<UDataItem>(roleId)?.roleType ?? 0);
        foreach (var config in pointConfigs)
        {
            if (config.lmrType != type) continue;
            foreach (var entry in config.attrEnumConfigs)
            {
                if (!attrDic.TryGetValue(entry.attrEnum, out var points))
                {
                    DravoLog.Error($"没有找到角色的{entry.attrEnum}属性");
                    continue;
                }
                foreach (var add in entry.attrAdds) values[add.derectAttr] = values.GetValueOrDefault(add.derectAttr) + add.addNum * points;
            }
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
