namespace Game.Data;

/// <summary>Generates the rivals of the duel. Each win makes the next one stronger.</summary>
internal static class DuelRivals
{
    private const float PowerGainPerWin = 0.05f;
    private const int Unranked = 10_000;

    public static InfoOfUser Make(PVPHelper pvp, int wins)
    {
        var rival = RivalMaker.Create();
        rival.score = Unranked;
        rival.rank = Unranked;
        rival.uid = ArenaRivals.GeneratedUid;
        rival.power = Power(pvp, wins);
        rival.roleInfo = ArenaRivals.Team(ArenaRivals.Pool(pvp, rival.power), hero => wins switch
        {
            < 2 => RivalHeroes.StartRank(hero),
            < 4 => RivalHeroes.DrawRankFrom(minRank: 3, hero),
            _ => RivalHeroes.DrawRankFrom(minRank: 5, hero),
        });
        return rival;
    }

    public static int Power(PVPHelper pvp, int wins) => (int)((wins * PowerGainPerWin + 1) * pvp.GetLocalTotalPower());
}
