using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>The teams: one for the adventure, one for ranked PVP, one for the arena, and a single hero for the duel.</summary>
internal static class Teams
{
    public const string AdventureTeamKey = "SelectRoleTeamIds";
    public const string RankedTeamKey = "PaiweiTeamIds";
    public const string ArenaTeamKey = "PVPTeamIds";
    /// <summary>The first hero at the first position.</summary>
    private const string DefaultAdventureTeam = "0_501";
    private const int NoHero = 0;

    /// <summary>
    /// Reads a team, "position_hero,position_hero", sorted by position. Unknown heroes are left out. If nobody is left in the adventure team,
    /// it gets the first hero.
    /// </summary>
    public static List<PVPRoleId> Read(string teamKey)
    {
        var isAdventure = teamKey == AdventureTeamKey;
        var text = UPlayerUtils.GetString(teamKey, isAdventure ? DefaultAdventureTeam : "");
        var members = SaveText.ParseList(text, 2, numbers => new PVPRoleId(numbers[0], numbers[1], 0))
            .Where(member => (member.roleId == NoHero && isAdventure) || RosterHero.Find(member.roleId) != null)
            .OrderBy(member => member.pos).ToList();
        if (members.Count == 0 && text.Length > 0 && isAdventure) members.Add(new PVPRoleId(0, (int)ItemIdEnum.斐恩琉瑟, 0));
        return members;
    }

    public static void Save(string teamKey, List<PVPRoleId> members)
        => UPlayerUtils.Save(teamKey, SaveText.OfList(members, member => $"{member.pos}_{member.roleId}"));

    /// <summary>The team for the selected kind of PVP.</summary>
    public static List<PVPRoleId> ForPvp(DataManager profile) => profile.pvpType switch
    {
        PVPType.角斗场 => [new PVPRoleId(0, profile.PVPJueDouPlayerID, 0)],
        PVPType.普通 => Read(RankedTeamKey),
        _ => Read(ArenaTeamKey),
    };

    public static void SaveForPvp(DataManager profile, List<PVPRoleId> members)
    {
        if (profile.pvpType != PVPType.角斗场) Save(profile.pvpType == PVPType.普通 ? RankedTeamKey : ArenaTeamKey, members);
        else if (members.Count > 0) profile.PVPJueDouPlayerID = members[0].roleId;
    }

    /// <summary>Returns the team, or the one for the selected kind of PVP if it is empty.</summary>
    public static List<PVPRoleId> TeamOrDefault(DataManager profile, List<PVPRoleId> team) => team.Count > 0 ? team : ForPvp(profile);

    /// <summary>Describes the team in the form that the rank service stores.</summary>
    public static JsonArray Describe(List<PVPRoleId> team)
        => [.. team.Select(member => RoleInfo.OfPlayer(DataManager.Instance, member.roleId).Serialize())];

    /// <summary>The team's power against other players.</summary>
    public static int Power(List<PVPRoleId> team)
        => team.Sum(static member => DataManager.Instance.GetPvpPower(member.roleId, IspvpPlayer: false, Index: 0));
}
