namespace Game;

/// <summary>Who fights: one team for the adventure, one for ranked PVP, one for the arena, and a single hero for the duel.</summary>
public static partial class DataManagerExternal
{
    private const string AdventureTeam = "SelectRoleTeamIds";
    private const string RankedTeam = "PaiweiTeamIds";
    private const string ArenaTeam = "PVPTeamIds";

    public static List<PVPRoleId> GetSelectRoleTeamIds(this DataManager instance) => ReadTeam(AdventureTeam, "0_501");
    public static void SaveSelectRoleTeamIds(this DataManager instance, List<PVPRoleId> team) => SaveTeam(AdventureTeam, team);
    public static List<PVPRoleId> GetPaiweiTeamIds(this DataManager instance) => ReadTeam(RankedTeam, "");
    public static void SavePaiweiTeamIds(this DataManager instance, List<PVPRoleId> team) => SaveTeam(RankedTeam, team);
    public static List<PVPRoleId> GetLeitaiTeamIds(this DataManager instance) => ReadTeam(ArenaTeam, "");
    public static void SaveLeitaiTeamIds(this DataManager instance, List<PVPRoleId> team) => SaveTeam(ArenaTeam, team);

    /// <summary>The team for the kind of PVP that was chosen.</summary>
    public static List<PVPRoleId> GetPVPTeamIds(this DataManager instance) => instance.pvpType switch
    {
        PVPType.角斗场 => [new PVPRoleId(0, instance.PVPJueDouPlayerID, 0)],
        PVPType.普通 => instance.GetPaiweiTeamIds(),
        _ => instance.GetLeitaiTeamIds(),
    };

    public static void SavePVPTeamIds(this DataManager instance, List<PVPRoleId> team)
    {
        switch (instance.pvpType)
        {
            case PVPType.角斗场:
                if (team.Count > 0) instance.PVPJueDouPlayerID = team[0].roleId;
                break;
            case PVPType.普通:
                instance.SavePaiweiTeamIds(team);
                break;
            default:
                instance.SaveLeitaiTeamIds(team);
                break;
        }
    }

    public static bool CheckIDInRoleTeam(this DataManager instance, int heroId)
        => instance.GetSelectRoleTeamIds().Exists(member => member.roleId == heroId);

    /// <summary>The power of the strongest hero of the adventure team.</summary>
    public static int GetTeamMaxPower(this DataManager instance)
        => instance.GetSelectRoleTeamIds().Select(member => member.roleId).Where(instance.PlayerIds.Contains)
            .Select(id => instance.GetPower(id)).DefaultIfEmpty().Max();

    /// <summary>The hero with whom the equipment is explained: the first owned one who doesn't lead the team; -1 for none.</summary>
    public static int GetGuideEquipRoleId(this DataManager instance)
    {
        var leader = instance.GetSelectRoleTeamIds().FirstOrDefault()?.roleId;
        return instance.GetAllGetRole().Where(id => id != leader).Append(-1).First();
    }

    /// <summary>"position_hero,position_hero": by position.</summary>
    private static List<PVPRoleId> ReadTeam(string key, string atStart)
        => SaveText.List(UPlayerUtils.GetString(key, atStart), 2, numbers => new PVPRoleId(numbers[0], numbers[1], 0))
            .OrderBy(member => member.pos).ToList();

    private static void SaveTeam(string key, List<PVPRoleId> team)
        => UPlayerUtils.Save(key, SaveText.OfList(team, member => $"{member.pos}_{member.roleId}"));
}
