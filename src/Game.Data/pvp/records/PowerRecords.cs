using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>What the power board shows of the player.</summary>
public sealed class PowerInfo
{
    public int rank;
    public int score;
    public List<WorldRoleInfo>? roleInfo;
    public RoleProperty? highestPower;
    public int power;

    public JsonObject Serialize()
    {
        var profile = DataManager.Instance;
        var heroes = WorldRoleInfo.Strongest(profile);
        var powers = heroes.ConvertAll(hero => profile.GetPower(hero.roleId));
        score = powers.Sum();
        return new JsonObject
        {
            ["rank"] = 0,
            ["highestPower"] = heroes.Count == 0 ? "" : CheckRoleProperty(GetProperty(profile, heroes[0])),
            ["score"] = score,
            ["power"] = powers.FirstOrDefault(),
            ["roleInfo"] = BoardPlayer.Heroes(heroes),
        };
    }

    public string CheckRoleProperty(RoleProperty property) => PropertyText.Of(property);

    private static RoleProperty GetProperty(DataManager profile, WorldRoleInfo hero)
    {
        var magic = 0f;
        var attributes = profile.GetRoleTotalAttr(hero.roleId, hero.quality, ref magic);
        return profile.GetRoleProperty(hero.roleId, attributes, isGeneNext: false);
    }
}

/// <summary>A player on the power board.</summary>
public sealed class PowerInfoOfUser
{
    public string? uid;
    public string? nickName;
    public string? icon;
    public int Vip;
    public int rank;
    public int score;
    public List<WorldRoleInfo>? roleInfo;
    public List<Device>? equipDevices;
    /// <summary>The fighting values and the power of the strongest hero.</summary>
    public RoleProperty? highestPower;
    public int power;

    public void DerserializeNew(JsonNode? json, InfoOfUser user)
    {
        uid = user.uid;
        nickName = user.nickname;
        icon = user.icon;
        rank = user.rank;
        score = user.score;
        Vip = user.Vip;
        if (json is not JsonObject record) return;
        if (record.ContainsKey("roleInfo")) roleInfo = record.ReadRecords("roleInfo", WorldRoleInfo.Read);
        power = record.RequireInt("power");
        highestPower = RestoreProperty(record.RequireText("highestPower"));
    }

    /// <summary>The player's own record, including the name.</summary>
    public JsonObject Serialize()
    {
        var profile = DataManager.Instance;
        var info = new PowerInfo().Serialize();
        score = info.Int("score");
        return new JsonObject
        {
            ["uid"] = USDKUtils.UUser.UID,
            ["nickName"] = BoardPlayer.Name(profile),
            ["icon"] = profile.pvpPlayerIcon,
            ["Vip"] = UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.VIP),
            ["rank"] = 0,
            ["highestPower"] = info.Text("highestPower"),
            ["score"] = score,
            ["roleInfo"] = info["roleInfo"]!.DeepClone(),
            ["equipDevices"] = CheckDevice(profile.GetDevices(profile.curPlayerI)),
            ["power"] = info.Int("power"),
        };
    }

    public void Deserialize(JsonNode? json, int nowScore)
    {
        if (json.Property("roleInfoOfPower") is not { } playerJson) return;
        var player = ServiceReply.RequireObject(playerJson, "roleInfoOfPower");
        if (!player.ContainsKey("uid")) return;
        uid = player.RequireText("uid");
        nickName = player.RequireText("nickName");
        icon = player.RequireText("icon");
        player.ReadInt("Vip", ref Vip);
        player.ReadInt("power", ref power);
        if (player.ContainsKey("roleInfo")) roleInfo = player.ReadRecords("roleInfo", WorldRoleInfo.Read);
        if (player.ContainsKey("equipDevices")) equipDevices = GetDevices(player.RequireText("equipDevices"));
        if (player.ContainsKey("highestPower")) highestPower = RestoreProperty(player.RequireText("highestPower"));
    }

    public string CheckDevice(IDictionary<int, Device> devices) => GearTexts.OfDevices(devices.Values);
    public List<Device> GetDevices(string data) => GearTexts.Devices(data);
    public string CheckRoleProperty(RoleProperty property) => PropertyText.Of(property);
    public RoleProperty RestoreProperty(string data) => PropertyText.Read(data);
}

/// <summary>Fighting values as a text: life, attack, defense, dodge, crit, crit damage and cooldown, with "_" between them.</summary>
internal static class PropertyText
{
    public static string Of(RoleProperty values) => string.Join('_', new[]
    {
        values.hp, values.attack, values.defense, values.dodgeVal, values.critRateVal, values.critDamageVal, values.cdReduce,
    }.Select(Texts.Of));

    /// <summary>Reads the values; an empty text gives empty ones.</summary>
    public static RoleProperty Read(string text)
    {
        if (text.Length == 0) return new RoleProperty();
        var values = text.Split('_').Select(value => float.Parse(value, CultureInfo.InvariantCulture)).ToArray();
        if (values.Length < 7) throw new InvalidDataException($"fighting values are missing: {text}");
        return new RoleProperty
        {
            hp = values[0], attack = values[1], defense = values[2], dodgeVal = values[3], critRateVal = values[4], critDamageVal = values[5],
            cdReduce = values[6],
        };
    }
}
