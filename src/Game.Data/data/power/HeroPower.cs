using System.Globalization;

namespace Game.Data;

/// <summary>Combat power: the single number that rates a hero, and that levels recommend.</summary>
internal static class HeroPower
{
    /// <summary>A limit far above any power that can be reached. Even with a broken save, the sum of all heroes doesn't overflow.</summary>
    private const int MaxPower = 50_000_000;

    public static int Of(DataManager profile, int playerId)
    {
        var magic = 0f;
        var attributes = profile.GetRoleTotalAttr(playerId, profile.RankOf(playerId), ref magic);
        return ComputePower(profile, playerId, profile.GetRoleProperty(playerId, attributes, isGeneNext: false));
    }

    /// <summary>The power that counts against other players.</summary>
    public static int AgainstPlayers(DataManager profile, int playerId, bool isRival, int index)
    {
        var magic = 0f;
        var attributes = profile.GetRolePVPAttr(playerId, profile.RankOf(playerId), ref magic, isRival, index);
        return ComputePower(profile, playerId, profile.GetRolePvpProperty(playerId, attributes));
    }

    public static Dictionary<AttrEnum, int> OfRunes(DataManager profile)
    {
        var power = 0;
        foreach (var rune in profile.GetAllEquipRune(RuneSlots.Unlimited) ?? []) power += rune.runePowerConst;
        return new Dictionary<AttrEnum, int> { [AttrEnum.符文战力] = power };
    }

    private static int ComputePower(DataManager profile, int playerId, RoleProperty values)
    {
        var skillPower = 0f;
        var rank = profile.RankOf(playerId);
        // In the order of the slots, not in that in which the skills were equipped. Skills behind the first locked one don't count.
        foreach (var skill in (SkillLayouts.All.GetValueOrDefault(playerId) ?? []).OrderBy(static skill => skill.skillPos))
        {
            if (rank < UDataSupportExternal.UnlockLevel(skill.skillId)) break;
            var skillRows = ConfigData.Instance.skillDamageConfigData[skill.skillId];
            skillPower += SkillPower(skillRows[UDataSupport.Instance.GetItemLevel(skill.skillId)], values.cdReduce);
        }
        var valuePower = values.attack * 4 + values.hp * 0.4f + values.defense * 20
            + values.dodgeVal * 5 + values.critRateVal * 5 + values.critDamageVal * 5;
        var runePower = OfRunes(profile)[AttrEnum.符文战力];
        return (int)Math.Min(MaxPower, runePower + (skillPower + valuePower));
    }

    private static float SkillPower(SkillDamdge row, float cdReduce)
    {
        var totalCoefficient = 0f;
        var text = row.damagePointAmount.AsSpan();
        foreach (var hitRange in text.Split(';'))
        {
            var entry = text[hitRange];
            if (entry.IsEmpty) continue;
            var commaIndex = entry.IndexOf(',');
            totalCoefficient += float.Parse(commaIndex < 0 ? entry : entry[..commaIndex], NumberStyles.Float, CultureInfo.InvariantCulture);
        }
        return row.skillPowerConst + (totalCoefficient * 1000 + row.damageConstAmount * row.damageMultiple) / ((1 - cdReduce) * (1 - cdReduce)) / 10;
    }
}
