namespace Game.Screens;

/// <summary>The hero's six base attributes, summed up from everything that adds to them.</summary>
public sealed partial class LumaronUpgradePanel
{
    private const int MaxRank = 6;
    private const int MaxLevel = 60;
    private const int LastRuneWithAttribute = 368;
    private static readonly AttrEnum[] BaseAttrs = [AttrEnum.体, AttrEnum.力, AttrEnum.敏, AttrEnum.智, AttrEnum.甲, AttrEnum.暴];

    public ShowAttr[] showAttrs = [];

    /// <summary>The table row for the hero's rank and level. A hero that isn't owned shows the values at the top rank and level.</summary>
    public Hero_Data? data { get; private set; }

    /// <summary>Sums up what rank, level, light points and cards give.</summary>
    public Dictionary<AttrEnum, int> CheckAttrs(Hero_Data data, Hero_PointData pointData, Dictionary<AttrEnum, int> cardAttrs)
        => BaseAttrs.ToDictionary(attr => attr, attr => (int)(BaseValue(data, pointData, attr) + cardAttrs.GetValueOrDefault(attr)));

    /// <summary>Returns what completed card links add to the base attributes, and adds these links to <paramref name="links"/>.</summary>
    public Dictionary<AttrEnum, int> CheckAddCardAttr(List<int> linkIds, List<CardLinkInfo> links, Dictionary<AttrEnum, int> baseAttrs)
    {
        links.AddRange(linkIds.Select(link => CardSlotManager.Instance!.CardLinkInfos[link]));
        var totals = new Dictionary<AttrEnum, int>();
        foreach (var bonus in links.SelectMany(link => link.attrAdd))
        {
            if (bonus.isDerectAttr || !baseAttrs.TryGetValue(bonus.attr, out var baseValue)) continue;
            totals[bonus.attr] = totals.GetValueOrDefault(bonus.attr) + (int)(bonus.isPercent ? baseValue * bonus.addNum : bonus.addNum);
        }
        return totals;
    }

    public Dictionary<AttrEnum, int> CheckRuneAttr(Dictionary<AttrEnum, int> baseAttrs)
    {
        var totals = new Dictionary<AttrEnum, int>();
        foreach (var rune in Profile.GetEquipedRune().GetValueOrDefault(0) ?? [])
        {
            if (rune.runeId is < (int)ItemIdEnum.RuneStart or > LastRuneWithAttribute) continue;
            var attr = AttrName(rune.runeAttrName);
            var value = rune.runeattrType == 1 ? rune.runeAttrValue : (int)(baseAttrs.GetValueOrDefault(attr) * rune.runeAttrValues);
            totals[attr] = totals.GetValueOrDefault(attr) + value;
        }
        return totals;
    }

    /// <summary>Sums up the attributes of all relics.</summary>
    public Dictionary<AttrEnum, float> CheckHoly()
    {
        var totals = new Dictionary<AttrEnum, float>();
        for (var relic = ItemIdEnum.神器斐恩圣剑; relic <= ItemIdEnum.神器卢玛光环; relic++)
        {
            foreach (var (attr, value) in Profile.GetHolyAttrs(relic)) totals[attr] = totals.GetValueOrDefault(attr) + value;
        }
        return totals;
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
        var (rank, level) = IsOwned ? (Store.GetItemLevel(roleQualityId), PlayerExperience.Level) : (MaxRank, MaxLevel);
        data = ConfigData.Instance.roleConfigData[roleId][rank][level];
        var pointData = ConfigData.Instance.GetRolePointData(roleId, !IsOwned);
        var cardAttrs = Profile.CheckCardAdd(roleId);
        var baseAttrs = CheckAttrs(data, pointData, cardAttrs);
        var deck = Profile.GetEquipedCard().GetValueOrDefault(roleId);
        var links = IsOwned && deck is { Count: > 0 } ? CheckAddCardAttr(CardSlotManager.Instance!.IsFitCardLinkIndex(deck), [], baseAttrs) : [];
        var runes = IsOwned ? CheckRuneAttr(baseAttrs) : [];
        var skills = Profile.GetSkillTotalAttrAdd(roleId).attrAdd;
        var relics = CheckHoly();
        foreach (var row in showAttrs)
        {
            if (!baseAttrs.ContainsKey(row.attr)) continue;
            var cardAndRuneBonus = cardAttrs.GetValueOrDefault(row.attr) + links.GetValueOrDefault(row.attr) + runes.GetValueOrDefault(row.attr);
            var skill = skills[row.attr][false];
            var relic = relics.GetValueOrDefault(row.attr);
            // Life and strength count in whole points only.
            var isWhole = row.attr is AttrEnum.体 or AttrEnum.力;
            var skillAndRelicBonus = isWhole ? (int)skill + (int)relic : skill + relic;
            row.Refresh((int)(BaseValue(data, pointData, row.attr) + cardAndRuneBonus + skillAndRelicBonus), showJiaHao: false);
        }
    }

    private static float BaseValue(Hero_Data row, Hero_PointData pointData, AttrEnum attr) => attr switch
    {
        AttrEnum.体 => row.life + pointData.life,
        AttrEnum.力 => row.str + pointData.str,
        AttrEnum.敏 => row.agi + pointData.agi,
        AttrEnum.智 => row.intel + pointData.intel,
        AttrEnum.甲 => row.arm + pointData.arm,
        _ => row.cri + pointData.cri,
    };
}
