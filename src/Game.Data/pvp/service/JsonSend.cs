using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>The player's report to a board.</summary>
public sealed class JsonSend
{
    public InfoOfUser? user;
    public PVPInfo? pvpInfo;
    public PaiWeiInfo? paiweiInfo;
    public MoneyInfo? moneyInfo;
    public PowerInfo? powerInfo;

    public JsonObject Serialize(SendMode modeType)
    {
        user = new InfoOfUser();
        var report = new JsonObject { ["user"] = user.Serialize(isPVP: true, isMoney: true) };
        if (CreateRecord(modeType) is { } record) report[Keys[modeType]] = record;
        return report;
    }

    /// <summary>The key of each kind of record, in reports and in replies.</summary>
    internal static readonly Dictionary<SendMode, string> Keys = new()
    {
        [SendMode.PVP] = "PVPInfo", [SendMode.PaiWei] = "ArenaInfo", [SendMode.Money] = "MoneyInfo", [SendMode.Power] = "PowerInfo",
    };

    private JsonObject? CreateRecord(SendMode modeType)
    {
        switch (modeType)
        {
            case SendMode.PVP:
                pvpInfo = new PVPInfo();
                return pvpInfo.Serialize();
            case SendMode.PaiWei:
                paiweiInfo = new PaiWeiInfo();
                return paiweiInfo.Serialize();
            case SendMode.Money:
                moneyInfo = new MoneyInfo();
                return moneyInfo.Serialize();
            case SendMode.Power:
                powerInfo = new PowerInfo();
                return powerInfo.Serialize();
            default: return null;
        }
    }
}
