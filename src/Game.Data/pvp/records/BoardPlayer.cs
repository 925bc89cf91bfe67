using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>The parts of the player's record that both world boards have in common.</summary>
internal static class BoardPlayer
{
    public static string Name(DataManager profile)
    {
        if (profile.PVPName.Length > 0) return profile.PVPName;
        return USDKUtils.UUser.NickName is { Length: > 0 } accountName ? accountName : InfoOfUser.MaskedId();
    }

    public static JsonArray Heroes(List<WorldRoleInfo> heroes) => [.. heroes.Select(hero => hero.Serialize())];
}
