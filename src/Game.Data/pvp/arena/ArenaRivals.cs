namespace Game.Data;

/// <summary>Generates players for the arena: four rivals by their position, ranked from far above the player to just below.</summary>
internal static class ArenaRivals
{
    public const string GeneratedUid = "TestUidabc";
    private const int BestScore = 10_000_000;
    private const int ScorePerRank = 200;
    /// <summary>The rank for positions after those of the rivals.</summary>
    private const int DefaultRank = 3568;
    /// <summary>Up to this rank, the rivals take the ranks directly around the player's, without gaps.</summary>
    private const int TopRanks = 9;
    /// <summary>Players with a worse rank, or without one, get rivals as if they had this one.</summary>
    private const int WorstPlayerRank = 10_000;
    private const int MinPowerOfLastRival = 35_000;
    private const int TrainedPower = 100_000;
    private const int StrongPower = 200_000;
    private const int StrongHeroRank = 4;
    private const int PowerPerPool = 80_000;

    /// <summary>The range of each rival's rank, as a multiple of the player's.</summary>
    private static readonly (float From, float To)[] RankRanges = [(0.45f, 0.55f), (0.65f, 0.75f), (0.85f, 0.95f), (1.05f, 1.15f)];

    /// <summary>
    /// Makes a rival. If the service's latest answer has a player at this position, the rival takes over everything but the heroes from that
    /// player. A champion, one of the best players of the arena, is always new.
    /// </summary>
    public static InfoOfUser Make(PVPHelper pvp, int position, bool isChampion)
    {
        var rival = RivalMaker.Create();
        if (!isChampion && pvp.listInfo.ElementAtOrDefault(position) is { } listedRival)
        {
            rival.nickname = listedRival.nickname;
            rival.PlayerLv = listedRival.PlayerLv;
            rival.rank = listedRival.rank;
            rival.icon = listedRival.icon;
            rival.score = listedRival.score;
            rival.powerLeitai = listedRival.powerLeitai;
            rival.uid = listedRival.uid;
        }
        else
        {
            rival.rank = Rank(position);
            rival.powerLeitai = Power(pvp, position);
            rival.uid = GeneratedUid;
            rival.score = BestScore - ScorePerRank * rival.rank;
        }
        rival.roleInfo = Team(Pool(pvp, rival.powerLeitai), hero => rival.powerLeitai switch
        {
            < TrainedPower => RivalHeroes.StartRank(hero),
            < StrongPower => RivalHeroes.DrawEarlyRank(hero),
            _ => RivalHeroes.DrawRankFrom(StrongHeroRank, hero),
        });
        return rival;
    }

    public static int Rank(int position)
    {
        if (position < 0 || position >= RankRanges.Length) return DefaultRank;
        var playerRank = Math.Min(new LeitaiRankData().CurRank, WorstPlayerRank);
        if (playerRank <= TopRanks)
        {
            var topRank = Math.Max(playerRank - RankRanges.Length + 1, 1) + position;
            // Skip the player's own rank.
            return topRank < playerRank ? topRank : topRank + 1;
        }
        var rank = (int)(playerRank * Dice.Float(RankRanges[position].From, RankRanges[position].To));
        return rank == playerRank ? playerRank + 1 : rank;
    }

    /// <summary>
    /// The first two rivals are too strong for a long time, and the last one for new players. The third, which the screen suggests, is a fair
    /// match for every player.
    /// </summary>
    public static int Power(PVPHelper pvp, int position)
    {
        switch (position)
        {
            case 0: return Dice.Int(300_000, 400_000);
            case 1: return Dice.Int(200_000, 300_000);
            case 2: return Math.Max(NearPlayerPower(1.02f, 1.1f), 6_000);
            default:
                var power = NearPlayerPower(0.9f, 0.96f);
                return power >= MinPowerOfLastRival ? power : Dice.Int(MinPowerOfLastRival, 40_000);
        }

        int NearPlayerPower(float from, float to) => (int)(GetPlayerPower(pvp) * Dice.Float(from, to));
    }

    /// <summary>The power of the player's team, or before there is one, that of the strongest heroes.</summary>
    private static int GetPlayerPower(PVPHelper pvp)
    {
        var teamPower = pvp.GetLocalTotalPower();
        if (teamPower > 0) return teamPower;
        return DataManager.Instance.GetHaveRoleId().Take(RivalHeroes.TeamSize)
            .Sum(static hero => DataManager.Instance.GetPvpPower(hero, IspvpPlayer: false, Index: 0));
    }

    /// <summary>The heroes that a rival of this power can have.</summary>
    public static PowerLevelPlayer Pool(PVPHelper pvp, int power)
    {
        var pools = pvp.powerLevelPlayers;
        if (power <= TrainedPower || pools.Length == 0) return pvp.leitaiCaiPlayer;
        var index = Math.Clamp(power / PowerPerPool, 1, 6);
        return pools[Math.Min(index, pools.Length - 1)];
    }

    public static List<RoleInfo> Team(PowerLevelPlayer pool, Func<int, int> chooseRank)
        => Draws.WithoutReplacement(RivalHeroes.DrawTeam(pool), RivalHeroes.TeamSize)
            .ConvertAll(hero => RivalHeroes.Describe(hero, chooseRank(hero)));
}
