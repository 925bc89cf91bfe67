namespace Game.Data;

/// <summary>The attributes that the nodes of the relics add to every hero.</summary>
internal static class RelicNodes
{
    private const string RisingNodesKey = "dir_canUpLvHolyPointId";

    /// <summary>The attributes that a node can have, in display order.</summary>
    private static readonly (AttrEnum Attr, Func<HallowData, float> Value)[] NodeAttributes =
    [
        (AttrEnum.体, row => row.life), (AttrEnum.力, row => row.str), (AttrEnum.敏, row => row.agi), (AttrEnum.甲, row => row.arm),
        (AttrEnum.暴, row => row.cri), (AttrEnum.智, row => row.intel), (AttrEnum.光, row => row.light), (AttrEnum.暗, row => row.dark),
        (AttrEnum.水, row => row.water), (AttrEnum.火, row => row.fire), (AttrEnum.风, row => row.wind), (AttrEnum.土, row => row.land),
    ];

    private static readonly Dictionary<ItemIdEnum, (int SeenAt, Dictionary<AttrEnum, float> Sums)> relicSums = [];

    public static void LoadRising(DataManager profile)
        => profile.dir_holyId_holyPointId_canLvUp = SaveText.Map(
            UPlayerUtils.GetString(RisingNodesKey, ""), 1, numbers => numbers[0], '_');

    public static void SaveRising(DataManager profile)
        => UPlayerUtils.Save(RisingNodesKey, SaveText.OfMap(profile.dir_holyId_holyPointId_canLvUp, Texts.Of, '_'));

    /// <summary>The attributes of a node at its current level, owned or not.</summary>
    public static List<HolyAttr> ValuesOf(int holyPointId)
    {
        var row = ConfigData.Instance.hallowConfigData[holyPointId][UDataSupport.Instance.GetItemLevel(holyPointId)];
        return NodeAttributes.Where(entry => entry.Value(row) > 0).Select(entry => new HolyAttr(entry.Attr, entry.Value(row))).ToList();
    }

    public static string[] Lines(List<HolyAttr> holyPointAttr)
        => holyPointAttr.Select(attr => $"{Language.Of(attr.attrEnum.ToString())}+{Texts.Of(attr.value)}").ToArray();

    /// <summary>The summed attributes of a relic's nodes. Those that only locked nodes have are included with 0.</summary>
    public static Dictionary<AttrEnum, float> SumOf(DataManager profile, ItemIdEnum holyItem)
    {
        // This is called for every hero, so the result is cached until anything is saved.
        if (!relicSums.TryGetValue(holyItem, out var known) || known.SeenAt != Preferences.Changes)
        {
            var sums = SumOfNodes(profile, holyItem);
            relicSums[holyItem] = known = (Preferences.Changes, sums);
        }
        return new Dictionary<AttrEnum, float>(known.Sums);
    }

    private static Dictionary<AttrEnum, float> SumOfNodes(DataManager profile, ItemIdEnum relic)
    {
        var sums = new Dictionary<AttrEnum, float>();
        for (var i = 0; i < profile.GetHolyPointSize(); i++)
        {
            var node = profile.GetHolyItemPointId(relic, i);
            var level = UDataSupport.Instance.GetItemLevel(node);
            var row = ConfigData.Instance.hallowConfigData[node][level];
            var counts = level > 0 && UDataSupport.Instance.GetItemCount(node) > 0;
            foreach (var (attr, value) in NodeAttributes)
            {
                if (value(row) > 0) sums[attr] = sums.GetValueOrDefault(attr) + (counts ? value(row) : 0);
            }
        }
        return sums;
    }
}
