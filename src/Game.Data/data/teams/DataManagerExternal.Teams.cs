using System.Numerics;

namespace Game.Data;

public static partial class DataManagerExternal
{
    public static List<PVPRoleId> GetSelectRoleTeamIds(this DataManager instance) => Teams.Read(Teams.AdventureTeamKey);
    public static void SaveSelectRoleTeamIds(this DataManager instance, List<PVPRoleId> team) => Teams.Save(Teams.AdventureTeamKey, team);
    public static List<PVPRoleId> GetPaiweiTeamIds(this DataManager instance) => Teams.Read(Teams.RankedTeamKey);
    public static void SavePaiweiTeamIds(this DataManager instance, List<PVPRoleId> team) => Teams.Save(Teams.RankedTeamKey, team);
    public static List<PVPRoleId> GetLeitaiTeamIds(this DataManager instance) => Teams.Read(Teams.ArenaTeamKey);
    public static void SaveLeitaiTeamIds(this DataManager instance, List<PVPRoleId> team) => Teams.Save(Teams.ArenaTeamKey, team);
    public static List<PVPRoleId> GetPVPTeamIds(this DataManager instance) => Teams.ForPvp(instance);
    public static void SavePVPTeamIds(this DataManager instance, List<PVPRoleId> team) => Teams.SaveForPvp(instance, team);

    public static bool CheckIDInRoleTeam(this DataManager instance, int heroId)
        => instance.GetSelectRoleTeamIds().Exists(member => member.roleId == heroId);

    /// <summary>The power of the strongest hero of the adventure team.</summary>
    public static int GetTeamMaxPower(this DataManager instance)
        => instance.GetSelectRoleTeamIds().Select(member => member.roleId).Where(instance.PlayerIds.Contains)
            .Select(id => instance.GetPower(id)).DefaultIfEmpty().Max();

    /// <summary>The hero for the tutorial on equipment: the first owned one who doesn't lead the team, or -1.</summary>
    public static int GetGuideEquipRoleId(this DataManager instance)
    {
        var leader = instance.GetSelectRoleTeamIds().FirstOrDefault()?.roleId;
        return instance.GetAllGetRole().Where(id => id != leader).Append(-1).First();
    }

    /// <summary>The index of the slot if its portrait was dragged far enough away to leave it, otherwise -1.</summary>
    public static int GetMinPVP(this DataManager instance, PVPIcon slot, float x, float y, float threshold)
    {
        var slotPosition = slot.pvpIconPos.Transform.Position;
        return Vector2.Distance(new Vector2(slotPosition.X, slotPosition.Y), new Vector2(x, y)) >= threshold ? slot.pvpIconIndex : -1;
    }
}
