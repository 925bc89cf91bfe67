namespace Game.Data;

/// <summary>Chooses the rival of a ranked battle or a duel: another player that the service knows, or a generated one.</summary>
public sealed partial class PVPHelper
{
    private const int MaxScoreDifference = 200;
    private const int MaxLevelDifference = 5;
    private const int MinLevel = 10;
    private const int MaxDraws = 1000;
    /// <summary>The scores of rivals in the duel, where the score hardly matters.</summary>
    private static readonly (int From, int To) DuelScoreRange = (1000, 3000);
    /// <summary>Rivals fight harder from this many wins in a row on.</summary>
    private const int HardStreak = 3;

    /// <summary>Players near the player's own score, from the service's last answer.</summary>
    public JsonRank? nearUsers;
    /// <summary>For developers: every rival brings this team.</summary>
    public bool IstestRoles;
    public List<PVPRoleId> testRoles = [];

    /// <summary>Chooses the next rival and returns the rival's team.</summary>
    public List<PVPRoleId> GetRandomPlayer()
    {
        // Before the first ranked battle, the player only meets generated rivals.
        if (DataManager.Instance.PVPTotalTimes < 1) return LocalGenerate([]);
        if (nearUsers is not { status: 1, data: { Count: > 0 } players }) return LocalGenerate([]);
        if (DrawFitting(players) is not { } rival) return LocalGenerate([]);

        pvpPlayerUser = rival;
        CurPVPBrainLevel = IsDuel
            ? DataManager.Instance.GetJueDouAi(DataManager.Instance.PVPJueDouSuccessTimes)
            : BrainLevelForStreak();
        DravoLog.Log("读服务器，uid：" + rival.uid);
        return TeamOf(rival, hero => hero.skinIndex);
    }

    public List<PVPRoleId> LocalGenerate(List<PVPRoleId> team) => new RankedRivals(this).Make(team);

    public List<PVPRoleId> TestLocalGeneRate(List<PVPRoleId> team) => new RankedRivals(this).MakeTestRival(team);

    public void SetPvpUser(InfoOfUser user)
    {
        pvpPlayerUser = user;
        brainTeamIds = GetPvpRoleList();
    }

    public List<PVPRoleId> GetPvpRoleList() => TeamOf(pvpPlayerUser, _ => 0);

    internal static bool IsDuel => DataManager.Instance.pvpType == PVPType.角斗场;

    /// <summary>The AI level of the next rival: that of the division, or a harder one if the player keeps winning.</summary>
    internal PVPBrainLevel BrainLevelForStreak() => AdjustSuccessTimes >= HardStreak ? GetPVPBrainLevel() : GetCurPVPBrainLevel();

    /// <summary>Draws players until one fits. Null once every player has been drawn, even if the last one would fit.</summary>
    private static InfoOfUser? DrawFitting(List<InfoOfUser> players)
    {
        var score = RankedScore.Current;
        var level = PlayerExperience.Level;
        var (minScore, maxScore) = IsDuel ? DuelScoreRange : (Math.Max(0, score - MaxScoreDifference), score + MaxScoreDifference);
        var minLevel = Math.Max(MinLevel, level - MaxLevelDifference);
        var maxLevel = Math.Min(RivalMaker.MaxLevel, level + MaxLevelDifference);
        HashSet<int> drawnIndexes = [];
        for (var draws = 0; draws < MaxDraws; draws++)
        {
            var i = Dice.Int(0, players.Count);
            drawnIndexes.Add(i);
            if (drawnIndexes.Count == players.Count) return null;
            if (!Fits(players[i])) continue;
            return players[i].nickname != USDKUtils.UUser.NickName && IsKnown(players[i].roleInfo) ? players[i] : null;
        }
        return null;

        bool Fits(InfoOfUser player)
            => player.score >= minScore && player.score <= maxScore && player.PlayerLv >= minLevel && player.PlayerLv <= maxLevel;
    }

    /// <summary>Whether this version knows all heroes of a team. Players with a newer version may have others.</summary>
    internal static bool IsKnown(List<RoleInfo>? team) => team is { Count: > 0 } && team.TrueForAll(hero => RosterHero.Find(hero.roleId) != null);

    private static List<PVPRoleId> TeamOf(InfoOfUser? user, Func<RoleInfo, int> getSkin)
        => (user?.roleInfo ?? []).Select((hero, i) => new PVPRoleId(i, hero.roleId, getSkin(hero))).ToList();
}
