namespace Game.Data;

/// <summary>Chooses the heroes of generated rivals, and their ranks.</summary>
internal static class RivalHeroes
{
    public const int TeamSize = 3;
    /// <summary>The highest number of draws, in case a pool has fewer heroes than its rates suggest.</summary>
    private const int MaxDraws = 100;
    private const int MinStartRank = 2;

    /// <summary>Three different heroes of a pool, by its rates.</summary>
    public static List<int> DrawTeam(PowerLevelPlayer pool)
    {
        List<int> team = [];
        for (var draws = 0; team.Count < TeamSize && draws < MaxDraws; draws++)
        {
            var roll = Dice.Int(0, 100);
            var index = Enumerable.Range(0, Math.Min(pool.rolesIds.Length, pool.rate.Length))
                .FirstOrDefault(i => roll < pool.rate[i] && !team.Contains((int)pool.rolesIds[i]), -1);
            if (index >= 0) team.Add((int)pool.rolesIds[index]);
        }
        team.AddRange(pool.rolesIds.Select(hero => (int)hero).Except(team).Take(TeamSize - team.Count));
        return team;
    }

    /// <summary>The rank of a hero that wasn't trained, but at least <see cref="MinStartRank"/>.</summary>
    public static int StartRank(int hero) => Math.Max(RankItemOf(hero).startLevel, MinStartRank);

    public static int DrawEarlyRank(int hero) => DrawBetween(RankItemOf(hero).startLevel, RankItemOf(hero).startLevel + 1);

    public static int DrawRankFrom(int minRank, int hero) => DrawBetween(minRank, RankItemOf(hero).levelLimit);

    public static int DrawAnyRank(int hero) => DrawRankFrom(RankItemOf(hero).startLevel, hero);

    /// <summary>Describes a hero. Life and attack are calculated by the battle.</summary>
    public static RoleInfo Describe(int hero, int rank) => new() { roleId = hero, quality = rank, HP = RoleInfo.Unknown, attack = RoleInfo.Unknown };

    private static int DrawBetween(int min, int max) => Dice.Int(min, Math.Max(min, max) + 1);

    private static UDataItem RankItemOf(int hero)
        => UDataManager.GetValueById<UDataItem>(DataManager.Instance.GetPlayerQualityId(hero)) ?? new UDataItem();
}
