namespace Game.Data;

/// <summary>Skill points, counted for each hero. The player gets them for new heroes, new ranks and new player levels.</summary>
internal static class SkillPoints
{
    private const int PointsPerPlayerLevel = 2;

    /// <summary>
    /// By rank, from 1: the points that a new hero has in addition to those for player levels, and the points for reaching the rank.
    /// </summary>
    private static readonly int[] NewHeroPointsByRank = [-2, 8, 28, 58, 98, 148];
    private static readonly int[] RankUpPointsByRank = [0, 10, 20, 30, 40, 50];

    private static DataManager Profile => DataManager.Instance;

    public static int Of(int heroId) => UPlayerUtils.GetInt($"SkillPoint{heroId}", 0);
    public static void Set(int heroId, int count) => UPlayerUtils.Save($"SkillPoint{heroId}", count);

    /// <summary>
    /// Called for every change of an item count, which happens to a hero only once: a second one turns into pieces. Reads the hero's own rank,
    /// not <see cref="DataManager.RankOf"/>, which is the trial rank while the hero is being tried out.
    /// </summary>
    public static void AddForHero(int itemId)
    {
        if (RosterHero.Find(itemId) is not { } hero) return;
        var rank = UDataSupport.Instance.GetItemLevel(hero.Quality);
        if (rank is >= 1 and <= 6) Set(itemId, Of(itemId) + PointsOfNewHero(rank));
    }

    /// <summary>Sets the points to all that the hero ever got, for when the hero's skills are reset.</summary>
    public static void Restore(int heroId)
    {
        var rank = Profile.RankOf(heroId);
        if (rank is >= 1 and <= 6) Set(heroId, PointsOfNewHero(rank));
    }

    public static void AddForRank(int itemId)
    {
        if (Array.Find(RosterHero.All, hero => hero.Quality == itemId) is not { } hero) return;
        var rank = UDataSupport.Instance.GetItemLevel(itemId);
        if (rank is >= 2 and <= 6) Set(hero.Id, Of(hero.Id) + RankUpPointsByRank[rank - 1]);
    }

    public static void AddForPlayerLevels(int itemId, int levels)
    {
        if (itemId != (int)ItemIdEnum.角色等级) return;
        foreach (var heroId in Profile.GetAllGetRole()) Set(heroId, Of(heroId) + PointsPerPlayerLevel * levels);
    }

    private static int PointsOfNewHero(int rank) => PointsPerPlayerLevel * PlayerExperience.Level + NewHeroPointsByRank[rank - 1];

    /// <summary>The points that are left if every player level gives one and the hero's skill levels are paid from them.</summary>
    public static int Remaining(int heroId)
    {
        var remaining = PlayerExperience.Level - 1;
        for (var i = 0; i < Profile.GetSkillNumPerPlayer(heroId); i++)
        {
            var skill = Profile.GetSkillDamageId(heroId, i);
            if (UDataSupportExternal.UnlockLevel(skill) > PlayerExperience.Level) continue;
            for (var level = 2; level <= UDataSupport.Instance.GetItemLevel(skill); level++)
            {
                var price = USDKUtils.UPay.GetPayConfigItem(skill, level, UDealPayReason.升级, forceMath: false);
                remaining -= price?.priceInFragments?.Find(piece => piece.itemId == (int)ItemIdEnum.技能点)?.Count ?? 0;
            }
        }
        return Math.Max(remaining, 0);
    }
}
