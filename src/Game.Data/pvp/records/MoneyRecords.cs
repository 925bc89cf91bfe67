using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>What the money board shows of the player.</summary>
public sealed class MoneyInfo
{
    /// <summary>The highest rank of heroes.</summary>
    internal const int HighRank = 6;

    public int rank;
    public int score;
    public int coinNum;
    public int diamondNum;
    public int highStageRole;
    public List<WorldRoleInfo>? roleInfo;
    public List<Device>? equipDevices;

    public JsonObject Serialize()
    {
        var profile = DataManager.Instance;
        return new JsonObject
        {
            ["equipDevices"] = CheckDevice(profile.GetDevices(profile.curPlayerI)),
            ["diamondNum"] = UDataSupport.Instance.DiamondCount,
            ["highStageRole"] = profile.GetHighStageRoleCount(HighRank),
            ["roleInfo"] = BoardPlayer.Heroes(WorldRoleInfo.Strongest(profile)),
        };
    }

    public string CheckDevice(IDictionary<int, Device> devices) => GearTexts.OfDevices(devices.Values);
}

/// <summary>A player on the money board.</summary>
public sealed class MoneyInfoOfUser
{
    public string? uid;
    public string? nickName;
    public string? icon;
    public int Vip;
    public int rank;
    public int score;
    public int coinNum;
    public int diamondNum;
    /// <summary>Heroes of the highest rank.</summary>
    public int highStageRole;
    public List<WorldRoleInfo>? roleInfo;
    public List<Device>? equipDevices;

    public void DeserializeNew(JsonNode? json, InfoOfUser user)
    {
        uid = user.uid;
        nickName = user.nickname;
        icon = user.icon;
        rank = user.rank;
        score = user.score;
        Vip = user.Vip;
        equipDevices = [];
        roleInfo = [];
        if (json is not JsonObject record) return;
        diamondNum = record.RequireInt("diamondNum");
        highStageRole = record.RequireInt("highStageRole");
        if (record.ContainsKey("equipDevices")) equipDevices = GetDevices(record.RequireText("equipDevices"));
        if (record.ContainsKey("roleInfo")) roleInfo = record.ReadRecords("roleInfo", WorldRoleInfo.Read);
    }

    /// <summary>The player's own record, including the name.</summary>
    public JsonObject Serialize()
    {
        var profile = DataManager.Instance;
        var store = UDataSupport.Instance;
        return new JsonObject
        {
            ["uid"] = USDKUtils.UUser.UID,
            ["nickName"] = BoardPlayer.Name(profile),
            ["roleInfo"] = BoardPlayer.Heroes(WorldRoleInfo.Strongest(profile)),
            ["icon"] = profile.pvpPlayerIcon,
            ["Vip"] = store.GetItemLevel((int)ItemIdEnum.VIP),
            ["rank"] = 0,
            ["score"] = USDKUtils.UPay.TotalPay,
            ["equipDevices"] = CheckDevice(profile.GetDevices(profile.curPlayerI)),
            ["coinNum"] = store.CoinCount,
            ["diamondNum"] = store.DiamondCount,
            ["highStageRole"] = profile.GetHighStageRoleCount(MoneyInfo.HighRank),
        };
    }

    public void Deserialize(JsonNode? json)
    {
        if (json.Property("roleInfoOfMoney") is not { } playerJson) return;
        var player = ServiceReply.RequireObject(playerJson, "roleInfoOfMoney");
        if (!player.ContainsKey("uid")) return;
        uid = player.RequireText("uid");
        if (player.ContainsKey("nickName")) nickName = player.RequireText("nickName");
        if (player.ContainsKey("icon")) icon = player.RequireText("icon");
        player.ReadInt("Vip", ref Vip);
        player.ReadInt("diamondNum", ref diamondNum);
        player.ReadInt("highStageRole", ref highStageRole);
        if (player.ContainsKey("roleInfo")) roleInfo = player.ReadRecords("roleInfo", WorldRoleInfo.Read);
        equipDevices = GetDevices(player.Text("equipDevices"));
    }

    public string CheckDevice(IDictionary<int, Device> devices) => GearTexts.OfDevices(devices.Values);
    public List<Device> GetDevices(string data) => GearTexts.Devices(data);
}
