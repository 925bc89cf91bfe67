using System.Globalization;

namespace Game.Data;

/// <summary>What devices, runes, skins, genes and capsules add to a hero's fighting values. Every call returns a new object.</summary>
internal static class DirectBonuses
{
    /// <summary>The equipped devices, which all heroes share: main attributes, extra ones, and the highest bonus of every set.</summary>
    public static Dictionary<DerectAttrEnum, float> OfDevices(DataManager profile)
    {
        var totals = new Dictionary<DerectAttrEnum, float>();
        for (var attr = DerectAttrEnum.生命值; attr <= DerectAttrEnum.技能冷却; attr++) totals.Add(attr, 0);
        var pieceCounts = new Dictionary<int, int>();
        foreach (var (slot, device) in profile.devices)
        {
            var row = ConfigData.Instance.deviceConfigData[device.deviceId];
            var slotId = profile.GetDevicePosId(slot);
            var slotRow = ConfigData.Instance.deviceSlotData[slotId][UDataSupport.Instance.GetItemLevel(slotId)];
            totals[(DerectAttrEnum)row.mainAttrType] += row.mainAttrValue * (1 + slotRow.mainAttrAddPercent);
            foreach (var extra in device.DeviceAdditiveAttrInfoLst) totals[(DerectAttrEnum)extra.attrType] += extra.attrValue;
            if (row.unity_id != -1) pieceCounts[row.unity_id] = pieceCounts.GetValueOrDefault(row.unity_id) + 1;
        }
        foreach (var (set, pieceCount) in pieceCounts)
        {
            var (kind, value) = ConfigData.Instance.deviceUnityData[set].BonusOf(pieceCount);
            if (kind != 0) totals[(DerectAttrEnum)kind] += value;
        }
        return totals;
    }

    /// <summary>Critical hits and dodging from the player's own runes.</summary>
    public static Dictionary<DerectAttrEnum, float> OfRunes()
    {
        var totals = new Dictionary<DerectAttrEnum, float> { [DerectAttrEnum.暴击值] = 0, [DerectAttrEnum.暴伤值] = 0, [DerectAttrEnum.闪避值] = 0 };
        foreach (var rune in RuneSlots.Strongest(RuneSlots.Unlimited) ?? [])
        {
            foreach (var attr in RuneValues.GetRuneAttrs(ConfigData.GetRuneData(rune.runeId, rune.index))) totals[attr.deattrEnum] += attr.values;
        }
        return totals;
    }

    /// <summary>The hero's current skin: "攻击力%_0.02,生命值_500".</summary>
    public static Dic_AttrAdd OfSkin(int heroId)
    {
        var totals = new Dic_AttrAdd();
        var text = ConfigData.Instance.skinConfigData[heroId][DataManager.Instance.GetSkinIndex(heroId)].attr;
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split('_');
            var attr = Enum.Parse<DerectAttrEnum>(parts[0].Split('%')[0]);
            totals.derectAttrAdd[attr][parts[0].Contains('%')] += float.Parse(parts[1], CultureInfo.InvariantCulture);
        }
        return totals;
    }

    /// <summary>All gene steps taken so far, and the next one when <paramref name="includesNextStep"/> asks for a preview.</summary>
    public static Dic_AttrAdd OfGenes(int heroId, bool includesNextStep)
    {
        var totals = new Dic_AttrAdd();
        var stepsTaken = UDataSupport.Instance.GetItemLevel(DataManager.Instance.GetGeneIdByPlayer(heroId));
        foreach (var row in GeneSteps.First(includesNextStep ? stepsTaken + 1 : stepsTaken))
        {
            var attr = (DerectAttrEnum)row.attrDerenum;
            AddDirect(totals, attr, attr == DerectAttrEnum.技能冷却 ? row.addPercent : row.attAddValue);
        }
        return totals;
    }

    public static Dic_AttrAdd OfCapsules(int heroId)
    {
        var totals = new Dic_AttrAdd();
        if (!PlayerGear.Capsules.Equipped.TryGetValue(heroId, out var capsules)) return totals;
        foreach (var capsule in capsules)
        {
            var row = ConfigData.Instance.capsuleConfidData[capsule.id][capsule.level];
            foreach (var attr in CapsuleSkills.ValuesOf(row)) AddDirect(totals, attr.derectAttrEnum, attr.value);
        }
        return totals;
    }

    /// <summary>Cooldown is a percent bonus, everything else a flat one.</summary>
    private static void AddDirect(Dic_AttrAdd totals, DerectAttrEnum attr, float value)
        => totals.derectAttrAdd[attr][attr == DerectAttrEnum.技能冷却] += value;
}
