using System.Globalization;

namespace Game.Data;

/// <summary>Combat power: the single number that rates a hero, and that levels recommend.</summary>
internal static class HeroPower
{
    /// <summary>A limit far above any power that can be reached. Even with a broken save, the sum of all heroes doesn't overflow.</summary>
    private const int MaxPower = 50_000_000;
    /// <summary>What one point of a fighting value adds; the ratings are those of dodges, critical hits and critical damage.</summary>
    public const float PerAttack = 4, PerHealth = 0.4f, PerDefense = 20, PerRating = 5;

    public static int Of(DataManager profile, int heroId)
    {
        var attributes = HeroAttributes.Of(profile, heroId, profile.RankOf(heroId), out _);
        return ComputePower(profile, heroId, FightingValues.Of(profile, heroId, attributes, includesNextGene: false));
    }

    /// <summary>The power that counts against other players.</summary>
    public static int AgainstPlayers(DataManager profile, int heroId, bool isRival, int heroNumber)
    {
        var attributes = HeroAttributes.AgainstPlayers(profile, heroId, profile.RankOf(heroId), isRival, heroNumber, out _);
        return ComputePower(profile, heroId, FightingValues.AgainstPlayers(profile, heroId, attributes));
    }

    public static Dictionary<AttrEnum, int> OfRunes()
    {
        var power = 0;
        foreach (var rune in RuneSlots.Strongest(RuneSlots.Unlimited) ?? []) power += rune.runePowerConst;
        return new Dictionary<AttrEnum, int> { [AttrEnum.符文战力] = power };
    }

    private static int ComputePower(DataManager profile, int heroId, RoleProperty values)
    {
        var skillPower = 0f;
        var rank = profile.RankOf(heroId);
        // In the order of the slots, not in that in which the skills were equipped. Skills behind the first locked one don't count.
        foreach (var skill in (SkillLayouts.All.GetValueOrDefault(heroId) ?? []).OrderBy(static skill => skill.skillPos))
        {
            if (rank < UDataSupportExternal.UnlockLevel(skill.skillId)) break;
            var skillRows = ConfigData.Instance.skillDamageConfigData[skill.skillId];
            skillPower += SkillPower(skillRows[UDataSupport.Instance.GetItemLevel(skill.skillId)], values.cdReduce);
        }
        var valuePower = values.attack * PerAttack + values.hp * PerHealth + values.defense * PerDefense
            + values.dodgeVal * PerRating + values.critRateVal * PerRating + values.critDamageVal * PerRating;
        var runePower = OfRunes()[AttrEnum.符文战力];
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
