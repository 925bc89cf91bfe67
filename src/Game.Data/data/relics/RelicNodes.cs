namespace Game.Data;

/// <summary>The attributes that the nodes of the relics add to every hero.</summary>
internal static class RelicNodes
{
    private const string UpgradableNodesKey = "dir_canUpLvHolyPointId";

    /// <summary>The attributes that a node can have, in display order.</summary>
    private static readonly (AttrEnum Attr, Func<HallowData, float> Value)[] NodeAttributes =
    [
        (AttrEnum.体, row => row.life), (AttrEnum.力, row => row.str), (AttrEnum.敏, row => row.agi), (AttrEnum.甲, row => row.arm),
        (AttrEnum.暴, row => row.cri), (AttrEnum.智, row => row.intel), (AttrEnum.光, row => row.light), (AttrEnum.暗, row => row.dark),
        (AttrEnum.水, row => row.water), (AttrEnum.火, row => row.fire), (AttrEnum.风, row => row.wind), (AttrEnum.土, row => row.land),
    ];

    private static readonly Dictionary<ItemIdEnum, (int ChangeCount, Dictionary<AttrEnum, float> Totals)> cachedTotals = [];

    public static void LoadUpgradable(DataManager profile)
        => profile.dir_holyId_holyPointId_canLvUp = SaveText.ParseMap(
            UPlayerUtils.GetString(UpgradableNodesKey, ""), 1, numbers => numbers[0], '_');

    public static void SaveUpgradable(DataManager profile)
        => UPlayerUtils.Save(UpgradableNodesKey, SaveText.OfMap(profile.dir_holyId_holyPointId_canLvUp, Texts.Of, '_'));

    /// <summary>The attributes of a node at its current level, owned or not.</summary>
    public static List<HolyAttr> AttributesOf(int nodeId)
    {
        var row = ConfigData.Instance.hallowConfigData[nodeId][UDataSupport.Instance.GetItemLevel(nodeId)];
        return NodeAttributes.Where(entry => entry.Value(row) > 0).Select(entry => new HolyAttr(entry.Attr, entry.Value(row))).ToList();
    }

    public static string[] Lines(List<HolyAttr> attributes)
        => attributes.Select(attr => $"{Language.Of(attr.attrEnum.ToString())}+{Texts.Of(attr.value)}").ToArray();

    /// <summary>The summed attributes of a relic's nodes. Those that only locked nodes have are included with 0.</summary>
    public static Dictionary<AttrEnum, float> TotalsOf(DataManager profile, ItemIdEnum relic)
    {
        // This is called for every hero, so the result is cached until anything is saved.
        if (!cachedTotals.TryGetValue(relic, out var cached) || cached.ChangeCount != Preferences.ChangeCount)
        {
            var totals = ComputeTotals(profile, relic);
            cached = (Preferences.ChangeCount, totals);
            cachedTotals[relic] = cached;
        }
        return new Dictionary<AttrEnum, float>(cached.Totals);
    }

    private static Dictionary<AttrEnum, float> ComputeTotals(DataManager profile, ItemIdEnum relic)
    {
        var totals = new Dictionary<AttrEnum, float>();
        for (var i = 0; i < profile.GetHolyPointSize(); i++)
        {
            var node = profile.GetHolyItemPointId(relic, i);
            var level = UDataSupport.Instance.GetItemLevel(node);
            var row = ConfigData.Instance.hallowConfigData[node][level];
            var isActive = level > 0 && UDataSupport.Instance.GetItemCount(node) > 0;
            foreach (var (attr, value) in NodeAttributes)
            {
                if (value(row) > 0) totals[attr] = totals.GetValueOrDefault(attr) + (isActive ? value(row) : 0);
            }
        }
        return totals;
    }
}
