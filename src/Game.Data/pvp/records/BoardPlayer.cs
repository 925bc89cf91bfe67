using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>What both world boards tell of the player in the same way.</summary>
internal static class BoardPlayer
{
    public static string Name(DataManager profile)
        => profile.PVPName is { Length: > 0 } chosen ? chosen
            : USDKUtils.UUser.NickName is { Length: > 0 } ofAccount ? ofAccount : InfoOfUser.NameOfNobody();

    public static JsonArray Heroes(List<WorldRoleInfo> heroes) => [.. heroes.Select(hero => hero.Serialize())];
}
