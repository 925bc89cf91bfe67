namespace Game.Data;

/// <summary>The rival of a ranked battle or a duel: another player as the service knows him, or somebody whom the game makes up.</summary>
public sealed partial class PVPHelper
{
    private const int ScoreReach = 200;
    private const int LevelReach = 5;
    private const int LeastLevel = 10;
    private const int MostDraws = 1000;
    /// <summary>In the duel the score hardly matters.</summary>
    private static readonly (int From, int To) ScoresOfDuel = (1000, 3000);
    /// <summary>So many wins in a row, and rivals fight harder.</summary>
    private const int HardStreak = 3;

    /// <summary>Players near the own score, as the service told them last.</summary>
    public JsonRank? nearUsers;
    /// <summary>For developers: every rival brings this team.</summary>
    public bool IstestRoles;
    public List<PVPRoleId> testRoles = [];

    /// <summary>Chooses the coming rival and returns his team.</summary>
    public List<PVPRoleId> GetRandomPlayer()
    {
        // Who never fought a ranked battle meets nobody real yet.
        if (DataManager.Instance.PVPTotalTimes < 1 || nearUsers is not { status: 1, data: { Count: > 0 } players } || DrawFitting(players) is not { } found)
        {
            return LocalGenerate([]);
        }
        pvpPlayerUser = found;
        CurPVPBrainLevel = IsDuel ? DataManager.Instance.GetJueDouAi(DataManager.Instance.PVPJueDouSuccessTimes) : WitsForStreak();
        DravoLog.Log("读服务器，uid：" + found.uid);
        return TeamOf(found, hero => hero.skinIndex);
    }

    public List<PVPRoleId> LocalGenerate(List<PVPRoleId> team) => new RankedRivals(this).Make(team);

    public List<PVPRoleId> TestLocalGeneRate(List<PVPRoleId> team) => new RankedRivals(this).MakeTest(team);

    public void SetPvpUser(InfoOfUser user)
    {
        pvpPlayerUser = user;
        brainTeamIds = GetPvpRoleList();
    }

    public List<PVPRoleId> GetPvpRoleList() => TeamOf(pvpPlayerUser, _ => 0);

    internal static bool IsDuel => DataManager.Instance.pvpType == PVPType.角斗场;

    /// <summary>As the division fights, or harder against who keeps winning.</summary>
    internal PVPBrainLevel WitsForStreak() => AdjustSuccessTimes >= HardStreak ? GetPVPBrainLevel() : GetCurPVPBrainLevel();

    /// <summary>Draws until somebody fits; null once everybody has been drawn, also when the last one would fit.</summary>
    private static InfoOfUser? DrawFitting(List<InfoOfUser> players)
    {
        var (score, level) = (RankedScore.Now, PlayerExperience.Level);
        var (from, to) = IsDuel ? ScoresOfDuel : (Math.Max(0, score - ScoreReach), score + ScoreReach);
        var (lowest, highest) = (Math.Max(LeastLevel, level - LevelReach), Math.Min(RivalMaker.MostLevel, level + LevelReach));
        HashSet<int> drawn = [];
        for (var draws = 0; draws < MostDraws; draws++)
        {
            var i = Dice.Int(0, players.Count);
            drawn.Add(i);
            if (drawn.Count == players.Count) return null;
            if (!Fits(players[i])) continue;
            return players[i].nickname != USDKUtils.UUser.NickName && IsKnown(players[i].roleInfo) ? players[i] : null;
        }
        return null;

        bool Fits(InfoOfUser other)
            => other.score >= from && other.score <= to && other.PlayerLv >= lowest && other.PlayerLv <= highest;
    }

    /// <summary>A newer version may have heroes who can't fight here.</summary>
    internal static bool IsKnown(List<RoleInfo>? team) => team is { Count: > 0 } && team.TrueForAll(hero => RosterHero.Find(hero.roleId) != null);

    private static List<PVPRoleId> TeamOf(InfoOfUser? user, Func<RoleInfo, int> skin)
        => (user?.roleInfo ?? []).Select((hero, i) => new PVPRoleId(i, hero.roleId, skin(hero))).ToList();
}
