namespace Game.Screens;

/// <summary>The hero's six base attributes, summed up from everything that adds to them.</summary>
public sealed partial class LumaronUpgradePanel
{
    private const int TopRank = 6;
    private const int TopLevel = 60;
    private const int LastRuneWithAttribute = 368;
    private static readonly AttrEnum[] Base = [AttrEnum.体, AttrEnum.力, AttrEnum.敏, AttrEnum.智, AttrEnum.甲, AttrEnum.暴];

    public ShowAttr[] showAttrs = [];

    /// <summary>The table row for the hero's rank and level. A hero that isn't owned shows the values at the top rank and level.</summary>
    public Hero_Data? data { get; private set; }

    /// <summary>Sums up what rank, level, light points and cards give.</summary>
    public Dictionary<AttrEnum, int> CheckAttrs(Hero_Data data, Hero_PointData pointData, Dictionary<AttrEnum, int> dic_attr)
        => Base.ToDictionary(attr => attr, attr => (int)(Own(data, pointData, attr) + dic_attr.GetValueOrDefault(attr)));

    /// <summary>Returns what completed card links add to the base attributes, and adds these links to <paramref name="listLink"/>.</summary>
    public Dictionary<AttrEnum, int> CheckAddCardAttr(List<int> ListId, List<CardLinkInfo> listLink, Dictionary<AttrEnum, int> dic_attr)
    {
        listLink.AddRange(ListId.Select(link => CardSlotManager.Instance!.CardLinkInfos[link]));
        var sums = new Dictionary<AttrEnum, int>();
        foreach (var add in listLink.SelectMany(link => link.attrAdd))
        {
            if (add.isDerectAttr || !dic_attr.TryGetValue(add.attr, out var own)) continue;
            sums[add.attr] = sums.GetValueOrDefault(add.attr) + (int)(add.isPercent ? own * add.addNum : add.addNum);
        }
        return sums;
    }

    public Dictionary<AttrEnum, int> CheckRuneAttr(Dictionary<AttrEnum, int> dic_attr)
    {
        var sums = new Dictionary<AttrEnum, int>();
        foreach (var rune in Profile.GetEquipedRune().GetValueOrDefault(0) ?? [])
        {
            if (rune.runeId is < (int)ItemIdEnum.RuneStart or > LastRuneWithAttribute) continue;
            var attr = AttrName(rune.runeAttrName);
            var value = rune.runeattrType == 1 ? rune.runeAttrValue : (int)(dic_attr.GetValueOrDefault(attr) * rune.runeAttrValues);
            sums[attr] = sums.GetValueOrDefault(attr) + value;
        }
        return sums;
    }

    /// <summary>Sums up the attributes of all relics.</summary>
    public Dictionary<AttrEnum, float> CheckHoly()
    {
        var sums = new Dictionary<AttrEnum, float>();
        for (var relic = ItemIdEnum.神器斐恩圣剑; relic <= ItemIdEnum.神器卢玛光环; relic++)
        {
            foreach (var (attr, value) in Profile.GetHolyAttrs(relic)) sums[attr] = sums.GetValueOrDefault(attr) + value;
        }
        return sums;
    }

    public AttrEnum AttrName(string? name) => name switch
    {
        "智力" => AttrEnum.智,
        "力量" => AttrEnum.力,
        "敏捷" => AttrEnum.敏,
        "护甲" => AttrEnum.甲,
        _ => AttrEnum.体,
    };

    private void RefreshAttrs()
    {
        var (rank, level) = IsOwned ? (Store.GetItemLevel(roleQualityId), PlayerExperience.Level) : (TopRank, TopLevel);
        data = ConfigData.Instance.roleConfigData[roleId][rank][level];
        var points = ConfigData.Instance.GetRolePointData(roleId, !IsOwned);
        var cards = Profile.CheckCardAdd(roleId);
        var own = CheckAttrs(data, points, cards);
        var deck = Profile.GetEquipedCard().GetValueOrDefault(roleId);
        var links = IsOwned && deck is { Count: > 0 } ? CheckAddCardAttr(CardSlotManager.Instance!.IsFitCardLinkIndex(deck), [], own) : [];
        var runes = IsOwned ? CheckRuneAttr(own) : [];
        var skills = Profile.GetSkillTotalAttrAdd(roleId).attrAdd;
        var relics = CheckHoly();
        foreach (var row in showAttrs)
        {
            if (!own.ContainsKey(row.attr)) continue;
            var counted = cards.GetValueOrDefault(row.attr) + links.GetValueOrDefault(row.attr) + runes.GetValueOrDefault(row.attr);
            var (skill, relic) = (skills[row.attr][false], relics.GetValueOrDefault(row.attr));
            // Life and strength count in whole points only.
            var isWhole = row.attr is AttrEnum.体 or AttrEnum.力;
            row.Refresh((int)(Own(data, points, row.attr) + counted + (isWhole ? (int)skill + (int)relic : skill + relic)), false);
        }
    }

    private static float Own(Hero_Data row, Hero_PointData points, AttrEnum attr) => attr switch
    {
        AttrEnum.体 => row.life + points.life,
        AttrEnum.力 => row.str + points.str,
        AttrEnum.敏 => row.agi + points.agi,
        AttrEnum.智 => row.intel + points.intel,
        AttrEnum.甲 => row.arm + points.arm,
        _ => row.cri + points.cri,
    };
}
