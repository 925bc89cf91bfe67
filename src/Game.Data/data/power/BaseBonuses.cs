using System.Globalization;

namespace Game.Data;

/// <summary>
/// What cards, relics, runes, card links and passive skills add to a hero's base attributes. Every call returns a new object.
/// </summary>
internal static class BaseBonuses
{
    /// <summary>Card attributes that count fully for several base attributes.</summary>
    private static readonly Dictionary<AttrEnum, AttrEnum[]> CombinedAttributes = new()
    {
        [AttrEnum.斩] = [AttrEnum.力, AttrEnum.敏],
        [AttrEnum.剑] = [AttrEnum.敏, AttrEnum.智],
        [AttrEnum.愈] = [AttrEnum.智, AttrEnum.光],
        [AttrEnum.盾] = [AttrEnum.体, AttrEnum.甲],
        [AttrEnum.古] = [AttrEnum.光, AttrEnum.暗],
        [AttrEnum.拳] = [AttrEnum.体, AttrEnum.力],
        [AttrEnum.勋] = [AttrEnum.智, AttrEnum.体, AttrEnum.光],
        [AttrEnum.铠] = [AttrEnum.体, AttrEnum.甲, AttrEnum.力],
        [AttrEnum.煌] = [AttrEnum.力, AttrEnum.光],
        [AttrEnum.炎] = [AttrEnum.智, AttrEnum.火],
        [AttrEnum.枪] = [AttrEnum.敏, AttrEnum.风],
        [AttrEnum.速] = [AttrEnum.敏, AttrEnum.风, AttrEnum.智],
    };

    /// <summary>The base attributes that a combined attribute raises; empty for a plain one.</summary>
    public static AttrEnum[] PartsOf(AttrEnum attr) => CombinedAttributes.GetValueOrDefault(attr, []);

    /// <summary>The cards of a hero, or of the opponent's hero number <paramref name="heroNumber"/>, counted from 1.</summary>
    public static Dictionary<AttrEnum, float> OfCards(DataManager profile, int heroId, bool isRival, int heroNumber, bool isAgainstPlayers = false)
    {
        var totals = BaseAttributes();
        IDictionary<int, List<Card>>? decks = isRival
            ? profile.pvpHelper.PvpPlayerUser!.roleInfo![heroNumber - 1].equipCard
            : PlayerGear.Cards.Equipped;
        if (decks == null || !decks.TryGetValue(heroId, out var deck)) return totals;
        foreach (var card in deck.Take(PlayerGear.CardSlots))
        {
            // Card levels don't count against other players, as those of the opponent's cards are unknown.
            var level = UDataSupport.Instance.GetCardLevel(card.cardId, card.index);
            if (isAgainstPlayers || profile.gameMode == GameMode.PVP) level = Math.Min(level, 1);
            foreach (var attr in CardAttrs(card, level))
            {
                if (CombinedAttributes.TryGetValue(attr.attrEnum, out var parts))
                {
                    foreach (var part in parts) totals[part] += attr.value;
                }
                else
                {
                    totals[attr.attrEnum] += attr.value;
                }
            }
        }
        return totals;
    }

    /// <summary>The sum of all relics that the player owns.</summary>
    public static Dictionary<AttrEnum, float> OfRelics(DataManager profile)
    {
        var totals = BaseAttributes();
        for (var i = 0; i < profile._saveHallows.Length; i++)
        {
            var relic = profile.GetHolyItemId(i);
            if (UDataSupport.Instance.GetItemCount(relic) < 1) continue;
            foreach (var (attr, value) in RelicNodes.TotalsOf(profile, (ItemIdEnum)relic)) totals[attr] += value;
        }
        return totals;
    }

    /// <summary>The sum of the player's or the opponent's runes: flat values, and percents under keys of their own.</summary>
    public static Dictionary<AttrEnum, float> OfRunes(DataManager profile, bool isRival)
    {
        var totals = new Dictionary<AttrEnum, float>
        {
            [AttrEnum.体] = 0, [AttrEnum.力] = 0, [AttrEnum.敏] = 0, [AttrEnum.智] = 0, [AttrEnum.甲] = 0,
            [AttrEnum.体百分比] = 0, [AttrEnum.力百分比] = 0, [AttrEnum.敏百分比] = 0, [AttrEnum.智百分比] = 0,
        };
        var runes = isRival ? profile.pvpHelper.PvpPlayerUser!.equipRune : RuneSlots.Strongest(RuneSlots.Unlimited);
        foreach (var rune in runes ?? [])
        {
            foreach (var attr in RuneValues.GetRuneAttrLst(ConfigData.GetRuneData(rune.runeId, rune.index))) totals[attr.attrEnum] += attr.value;
        }
        return totals;
    }

    /// <summary>Equipment is only shown; it adds nothing.</summary>
    public static Dictionary<AttrEnum, float> OfEquipment() => new()
    {
        [AttrEnum.体] = 0, [AttrEnum.力] = 0, [AttrEnum.敏] = 0, [AttrEnum.智] = 0, [AttrEnum.暴] = 0, [AttrEnum.甲] = 0,
    };

    /// <summary>The card links that a hero has completed. The screens determine them; there are none before the screens have started.</summary>
    public static Dic_AttrAdd OfCardLinks(int heroId)
    {
        var totals = new Dic_AttrAdd();
        foreach (var bonus in CommonMgr.mInstance.UI?.GetCardLinkAttrAdd(heroId) ?? []) totals.Add(bonus);
        return totals;
    }

    /// <summary>What a skill adds at a level: for every entry of its row a percent and a flat bonus.</summary>
    public static List<AttrAdd> OfSkill(int skillId, int level)
    {
        var row = ConfigData.Instance.skillDamageConfigData[skillId][level];
        var bonuses = new List<AttrAdd>();
        AddAll<AttrEnum>(row.attrAdd, static (attr, isPercent, value) => new AttrAdd(attr, isPercent, value));
        AddAll<DerectAttrEnum>(row.derectAttrAdd, static (attr, isPercent, value) => new AttrAdd(attr, isPercent, value));
        return bonuses;

        void AddAll<TAttr>(string text, Func<TAttr, bool, float, AttrAdd> create) where TAttr : struct, Enum
        {
            foreach (var (name, percent, flat) in SkillBonuses(text))
            {
                var attr = Enum.Parse<TAttr>(name);
                bonuses.Add(create(attr, true, percent * row.damageMultiple));
                bonuses.Add(create(attr, false, flat * row.damageMultiple));
            }
        }
    }

    /// <summary>The hero's passive skills that are unlocked at the current rank. Skills without a small icon are passive.</summary>
    public static Dic_AttrAdd OfSkills(DataManager profile, int heroId)
    {
        var totals = new Dic_AttrAdd();
        var rank = profile.RankOf(heroId);
        for (var i = 0; i < profile.GetSkillNumPerPlayer(heroId); i++)
        {
            var skillId = profile.GetSkillDamageId(heroId, i);
            var skill = UDataManager.GetValueById<UDataItem>(skillId)!;
            if (skill.smallIcon.Length > 0 || skill.unLockLevel > rank) continue;
            foreach (var bonus in OfSkill(skillId, UDataSupport.Instance.GetItemLevel(skillId))) totals.Add(bonus);
        }
        return totals;
    }

    internal static List<CardAttr> CardAttrs(Card card, int level)
    {
        var rows = ConfigData.Instance.cardConfigData[card.cardId];
        return CardValues.Of(rows[level], card.index, rows[1]);
    }

    private static Dictionary<AttrEnum, float> BaseAttributes()
    {
        var totals = new Dictionary<AttrEnum, float>(12);
        for (var attr = AttrEnum.体; attr <= AttrEnum.火; attr++) totals.Add(attr, 0);
        return totals;
    }

    /// <summary>"name_percent_flat,...".</summary>
    private static IEnumerable<(string Name, float Percent, float Flat)> SkillBonuses(string text)
    {
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split('_');
            yield return (parts[0], float.Parse(parts[1], CultureInfo.InvariantCulture), float.Parse(parts[2], CultureInfo.InvariantCulture));
        }
    }
}
