namespace Game.Data;

/// <summary>
/// A hero's twelve base attributes, from rank, level and attribute points, and from everything that the player has collected.
/// </summary>
internal static class HeroAttributes
{
    public static Dictionary<AttrEnum, float> Of(DataManager profile, int heroId, int rank, out float magic)
        => ComputeTotal(profile, heroId, rank, ConfigData.Instance.GetRolePointData(heroId), out magic);

    /// <summary>The attributes after the next attribute point, or the current ones if there is no further point.</summary>
    public static Dictionary<AttrEnum, float> AfterNextPoint(DataManager profile, int heroId, out float magic)
    {
        var rank = profile.RankOf(heroId);
        var point = UDataSupport.Instance.GetItemLevel(profile.GetPlayerPointId(heroId));
        var minPoint = profile.GetMinPointLevel(heroId);
        var maxPoint = profile.GetMaxPointLevel(heroId);
        var nextPoint = Math.Min(Math.Max(point, minPoint) + 1, DataManager.LastPointLevel);
        // At the last point of a rank, the next one already belongs to the following rank, but the hero doesn't. The highest rank has only a single
        // point, and none after it.
        var isAfterFirstPoint = point > minPoint;
        var pointRank = isAfterFirstPoint && point >= maxPoint ? rank + 1 : rank;
        var heroRank = isAfterFirstPoint && point > maxPoint ? rank + 1 : rank;
        return ComputeTotal(profile, heroId, heroRank, ConfigData.Instance.rolePointLevelData[pointRank][nextPoint], out magic);
    }

    /// <summary>
    /// The attributes against other players: only rank, level, points, cards and runes count. A rival's hero has the rival's cards and runes;
    /// its rank, level and points are unknown, so those of the player's own hero are used. <paramref name="heroNumber"/> counts the rival's heroes
    /// from 1.
    /// </summary>
    public static Dictionary<AttrEnum, float> AgainstPlayers(DataManager profile, int heroId, int rank, bool isRival, int heroNumber, out float magic)
    {
        var hero = ConfigData.Instance.roleConfigData[heroId][rank][PlayerExperience.Level];
        var point = ConfigData.Instance.GetRolePointData(heroId);
        var cards = BaseBonuses.OfCards(profile, heroId, isRival, heroNumber, isAgainstPlayers: true);
        var runes = BaseBonuses.OfRunes(profile, isRival);

        magic = hero.magicVal;
        return ComputeAll(hero, point, runes, Main, (attr, baseValue) => baseValue + cards[attr]);

        float Main(AttrEnum attr, float baseValue, float growth) => baseValue * (1 + growth) + cards[attr] + runes.GetValueOrDefault(attr);
    }

    private static Dictionary<AttrEnum, float> ComputeTotal(DataManager profile, int heroId, int rank, Hero_PointData point, out float magic)
    {
        var playerLevel = PlayerExperience.Level;
        var hero = ConfigData.Instance.roleConfigData[heroId][rank][playerLevel];
        var equipment = BaseBonuses.OfEquipment();
        var cards = BaseBonuses.OfCards(profile, heroId, isRival: false, heroNumber: 0);
        var relics = BaseBonuses.OfRelics(profile);
        var runes = BaseBonuses.OfRunes(profile, isRival: false);
        var links = BaseBonuses.OfCardLinks(heroId).attrAdd;
        var skills = BaseBonuses.OfSkills(profile, heroId).attrAdd;

        magic = hero.magicVal;
        return ComputeAll(hero, point, runes, Main, Element);

        float Main(AttrEnum attr, float baseValue, float growth)
            => ((baseValue + equipment[attr]) * (1 + growth) + runes.GetValueOrDefault(attr) + cards[attr] + relics[attr]
                + links[attr].Flat + skills[attr].Flat) * (1 + links[attr].Percent + skills[attr].Percent);

        float Element(AttrEnum attr, float baseValue)
            => (baseValue + cards[attr] + links[attr].Flat + skills[attr].Flat) * (1 + links[attr].Percent + skills[attr].Percent);
    }

    /// <summary>
    /// Computes all attributes with the two formulas, for main attributes and for elements, and then applies the percent bonuses of runes.
    /// </summary>
    private static Dictionary<AttrEnum, float> ComputeAll(
        Hero_Data hero, Hero_PointData point, Dictionary<AttrEnum, float> runes,
        Func<AttrEnum, float, float, float> computeMain, Func<AttrEnum, float, float> computeElement)
    {
        return new Dictionary<AttrEnum, float>(12)
        {
            [AttrEnum.力] = WithRunes(computeMain(AttrEnum.力, hero.str + point.str, hero.strAddRate), AttrEnum.力百分比),
            [AttrEnum.智] = WithRunes(computeMain(AttrEnum.智, hero.intel + point.intel, hero.intelAddRate), AttrEnum.智百分比),
            [AttrEnum.敏] = WithRunes(computeMain(AttrEnum.敏, hero.agi + point.agi, hero.agiAddRate), AttrEnum.敏百分比),
            [AttrEnum.体] = WithRunes(computeMain(AttrEnum.体, hero.life + point.life, hero.lifeAddRate), AttrEnum.体百分比),
            [AttrEnum.甲] = computeMain(AttrEnum.甲, hero.arm + point.arm, hero.armAddRate),
            [AttrEnum.暴] = computeMain(AttrEnum.暴, hero.cri + point.cri, hero.criAddRate),
            [AttrEnum.光] = computeElement(AttrEnum.光, hero.light),
            [AttrEnum.暗] = computeElement(AttrEnum.暗, hero.dark),
            [AttrEnum.风] = computeElement(AttrEnum.风, hero.wind),
            [AttrEnum.水] = computeElement(AttrEnum.水, hero.water),
            [AttrEnum.火] = computeElement(AttrEnum.火, hero.fire),
            [AttrEnum.土] = computeElement(AttrEnum.土, hero.land),
        };

        float WithRunes(float value, AttrEnum percentAttr) => runes[percentAttr] > 0 ? value * (1 + runes[percentAttr]) : value;
    }
}
