using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>A player's record at the rank service: the player's own is written, those of others are read.</summary>
public sealed partial class InfoOfUser
{
    /// <summary>The version of the record's layout.</summary>
    private const int ArchiveVersion = 2;
    private const int RunesShown = 3;

    public JsonObject Serialize(bool isPVP, bool isMoney)
    {
        var profile = DataManager.Instance;
        var store = UDataSupport.Instance;
        equipRune = profile.GetAllEquipRune(RunesShown);
        return new JsonObject
        {
            ["uid"] = USDKUtils.UUser.UID,
            ["nickname"] = USDKUtils.UUser.NickName is { Length: > 0 } name ? name : MaskedId(),
            ["icon"] = profile.pvpPlayerIcon,
            ["PlayerLv"] = PlayerExperience.Level,
            ["score"] = CheckScore(isPVP, isMoney),
            ["rank"] = 0,
            ["app_version"] = Engine.Device.Current.GameVersion,
            ["arch_version"] = ArchiveVersion,
            ["Vip"] = store.GetItemLevel((int)ItemIdEnum.VIP),
            ["power"] = GetInfoListByPvp(Teams.TeamOrDefault(profile, profile.GetLeitaiTeamIds())),
            ["power2"] = GetInfoListByPvp(Teams.TeamOrDefault(profile, profile.GetPaiweiTeamIds())),
            ["equipRune"] = CheckRune(),
        };
    }

    public int CheckScore(bool isPVP, bool isMoney) => isPVP ? RankedScore.Current : 0;

    /// <summary>Returns the team's power, and keeps it in <see cref="powerLeitai"/>.</summary>
    public int GetInfoListByPvp(List<PVPRoleId> pvpIds)
    {
        powerLeitai = Teams.Power(pvpIds);
        return powerLeitai;
    }

    public string CheckRune() => GearTexts.OfRunes(equipRune);
    public List<Rune>? RestoreRune(string data) => GearTexts.Runes(data);

    /// <summary>Totals by which the service can tell whether the player has cheated.</summary>
    public JsonObject GetFilterInfo()
    {
        var profile = DataManager.Instance;
        return new JsonObject
        {
            ["winnum"] = profile.PVPSuccessTimes,
            ["diamond"] = profile.GetItemHistoryCount((int)ItemIdEnum.钻石),
            ["ruike"] = profile.GetItemHistoryCount((int)ItemIdEnum.斐恩芮珂碎片),
            ["kaiwo"] = profile.GetItemHistoryCount((int)ItemIdEnum.凯沃碎片),
            ["gjchouka"] = profile.GetItemHistoryCount((int)ItemIdEnum.高级抽卡券),
        };
    }

    /// <summary>Reads the player, unless the record has no id.</summary>
    public void Deserialize(JsonNode? json)
    {
        var user = ServiceReply.RequireObject(json, "a player");
        if (!user.ContainsKey("uid")) return;
        uid = user.RequireText("uid");
        nickname = user.RequireText("nickname");
        icon = user.RequireText("icon");
        user.ReadInt("PlayerLv", ref PlayerLv);
        user.ReadInt("rank", ref rank);
        user.ReadInt("Vip", ref Vip);
        if (user.ContainsKey("score")) score = (int)double.Parse(user.RequireText("score"), CultureInfo.InvariantCulture);
        user.ReadInt("power", ref powerLeitai);
        user.ReadInt("power2", ref powerPaiwei);
        if (user.ContainsKey("equipRune")) equipRune = RestoreRune(user.RequireText("equipRune"));
        if (user.ContainsKey("division")) division = user.IntOrZero("division");
        if (user.ContainsKey("winnum")) winnum = user.IntOrZero("winnum");
        if (user.ContainsKey("totalnum")) totalnum = user.IntOrZero("totalnum");
        if (user.ContainsKey("roleInfo")) roleInfoLeitai = user.ReadRecords("roleInfo", RoleInfo.Read);
        if (user.ContainsKey("roleInfo2")) roleInfoPaiwei = user.ReadRecords("roleInfo2", RoleInfo.Read);
    }

    /// <summary>
    /// Reads the data that only one kind of board has. It copies the name and rank of the player, so call <see cref="Deserialize"/> first.
    /// </summary>
    public void ConversionData(JsonNode? json, SendMode modeType)
    {
        switch (modeType)
        {
            case SendMode.PVP: CheckPvp(json); break;
            case SendMode.PaiWei: CheckPaiWei(json); break;
            case SendMode.Money: CheckMoney(json); break;
            case SendMode.Power: CheckPower(json); break;
        }
    }

    public void CheckPvp(JsonNode? json)
    {
        if (json is not JsonObject { Count: > 0 } ranked) return;
        division = ranked.IntOrZero("division");
        winnum = ranked.RequireInt("winNum");
        totalnum = ranked.RequireInt("totalNum");
        roleInfoPaiwei = ranked.ReadRecords("roleInfo", RoleInfo.Read);
    }

    public void CheckPaiWei(JsonNode? json)
    {
        if (json is JsonObject arena && arena.ContainsKey("roleInfo")) roleInfoLeitai = arena.ReadRecords("roleInfo", RoleInfo.Read);
    }

    public void CheckMoney(JsonNode? json)
    {
        roleInfoOfMoney = new MoneyInfoOfUser();
        if (json != null) roleInfoOfMoney.DeserializeNew(json, this);
    }

    public void CheckPower(JsonNode? json)
    {
        roleInfoOfPower = new PowerInfoOfUser();
        if (json != null) roleInfoOfPower.DerserializeNew(json, this);
    }

    internal static InfoOfUser Read(JsonNode? json)
    {
        var user = new InfoOfUser();
        user.Deserialize(json);
        return user;
    }

    /// <summary>Replaces the name of a player who has none: the id with its end masked.</summary>
    internal static string MaskedId() => USDKUtils.UUser.UID is { Length: > 3 } id ? id[..^3] + "**" : USDKUtils.UUser.UID + "**";
}
