using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>The player's ranked battles and team, for the rank service.</summary>
public sealed class PVPInfo
{
    public int rank;
    public int score;
    public int power;
    public int division;
    public int winNum;
    public int totalNum;
    public List<RoleInfo>? roleInfo;

    public JsonObject Serialize()
    {
        var profile = DataManager.Instance;
        return new JsonObject
        {
            ["score"] = RankedScore.Current, ["rank"] = 0, ["division"] = (int)profile.pvpHelper.CurDivision,
            ["winNum"] = profile.PVPSuccessTimes, ["totalNum"] = profile.PVPTotalTimes,
            ["roleInfo"] = GetInfo(Teams.TeamOrDefault(profile, profile.GetPaiweiTeamIds())),
        };
    }

    public JsonArray GetInfo(List<PVPRoleId> pvpIds) => Teams.Describe(pvpIds);
}

/// <summary>The player's arena team, for the rank service.</summary>
public sealed class PaiWeiInfo
{
    public List<RoleInfo>? roleInfos;

    public JsonObject Serialize()
    {
        var profile = DataManager.Instance;
        return new JsonObject { ["roleInfo"] = GetInfo(Teams.TeamOrDefault(profile, profile.GetLeitaiTeamIds())) };
    }

    public JsonArray GetInfo(List<PVPRoleId> pvpIds) => Teams.Describe(pvpIds);
}
