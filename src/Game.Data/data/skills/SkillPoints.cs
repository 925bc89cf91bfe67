namespace Game.Data;

/// <summary>Skill points, counted for each hero. New heroes, new ranks and new player levels bring them.</summary>
internal static class SkillPoints
{
    private const int PerPlayerLevel = 2;

    /// <summary>By rank from 1 on: what a new hero has besides the points for each player level, and what reaching the rank brings.</summary>
    private static readonly int[] ForNewHero = [-2, 8, 28, 58, 98, 148];
    private static readonly int[] ForNewRank = [0, 10, 20, 30, 40, 50];

    private static DataManager Profile => DataManager.Instance;

    public static int Of(int heroId) => UPlayerUtils.GetInt($"SkillPoint{heroId}", 0);
    public static void Set(int heroId, int count) => UPlayerUtils.Save($"SkillPoint{heroId}", count);

    /// <summary>
    /// A hero's count changes once, when he joins: a second one turns into pieces. Who joins while he is tried out comes with his own rank,
    /// not with the lent one.
    /// </summary>
    public static void ForHero(int itemId)
    {
        if (RosterHero.Find(itemId) is not { } hero || UDataSupport.Instance.GetItemLevel(hero.Quality) is not (>= 1 and <= 6 and var rank)) return;
        Set(itemId, Of(itemId) + PerPlayerLevel * PlayerExperience.Level + ForNewHero[rank - 1]);
    }

    /// <summary>All that the hero has ever got: for the day on which his skills begin anew.</summary>
    public static void Restore(int heroId)
    {
        if (Profile.RankOf(heroId) is >= 1 and <= 6 and var rank) Set(heroId, PerPlayerLevel * PlayerExperience.Level + ForNewHero[rank - 1]);
    }

    public static void ForRank(int itemId)
    {
        if (Array.Find(RosterHero.All, hero => hero.Quality == itemId) is not { } hero) return;
        if (UDataSupport.Instance.GetItemLevel(itemId) is >= 2 and <= 6 and var rank) Set(hero.Id, Of(hero.Id) + ForNewRank[rank - 1]);
    }

    public static void ForPlayerLevels(int itemId, int levels)
    {
        if (itemId != (int)ItemIdEnum.角色等级) return;
        foreach (var heroId in Profile.GetAllGetRole()) Set(heroId, Of(heroId) + PerPlayerLevel * levels);
    }

    /// <summary>What the hero's skills leave of one point for each player level.</summary>
    public static int Left(int heroId)
    {
        var left = PlayerExperience.Level - 1;
        for (var i = 0; i < Profile.GetSkillNumPerPlayer(heroId); i++)
        {
            var skill = Profile.GetSkillDamageId(heroId, i);
            if (UDataSupportExternal.UnlockLevel(skill) > PlayerExperience.Level) continue;
            for (var level = 2; level <= UDataSupport.Instance.GetItemLevel(skill); level++)
            {
                var price = USDKUtils.UPay.GetPayConfigItem(skill, level, UDealPayReason.升级, false);
                left -= price?.priceInFragments?.Find(piece => piece.itemId == (int)ItemIdEnum.技能点)?.Count ?? 0;
            }
        }
        return Math.Max(left, 0);
    }
}
