using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// Parses messages to the publisher's library and passes them to its listener. The game's own bridge receives its messages directly.
/// </summary>
public sealed class SDKCallbackInf : Component
{
    public SDKCallback? callback { get; set; }

    public void onMailCountChanged(string count)
    {
        PrintLog("onMailCountChanged:", count);
        if (TryParseInt(count, out var number)) callback?.OnMailCountChanged(number);
    }

    /// <summary>A single invalid entry discards the whole message.</summary>
    public void giveUserReward(string data)
    {
        PrintLog("giveUserReward:", data);
        if (data == "") return;
        if (Json.Read(data) is not JsonObject reply)
        {
            Log.Info("解析出来的数据 = ");
            return;
        }
        if (reply.Text("status", "0") == "0" || reply["data"] is not JsonArray entries) return;
        var items = entries.Select(entry => GRewardItem.Parse(entry.Text())).ToList();
        if (!items.Contains(null)) callback?.OnGotServerData(data, [.. items.OfType<GRewardItem>()]);
    }

    /// <summary>"item_count".</summary>
    public void reduceUserItems(string data)
    {
        PrintLog("reduceUserItems:", data);
        if (data.Split('_') is not [var item, var amount, ..]) return;
        if (!TryParseInt(item, out var itemId) || !TryParseInt(amount, out var count)) return;
        callback?.OnGotServerData(data, [new GRewardItem(itemId, count, 0, GRewardType.消耗物品)]);
    }

    public void commonMethod(string data)
    {
        PrintLog("commonMethod:", data);
        if (Json.Read(data) is JsonObject methodCall) Log.Info($"commonMethod:{methodCall.Text("method")},{methodCall.Text("param")}");
    }

    /// <summary>Stores the server's parameters. Those from earlier messages stay.</summary>
    public void onGotPackListData(string data)
    {
        PrintLog("onGotPackListData:", data);
        if (data != "") KVTSDK.serverControlData = data;
        foreach (var (key, value) in Json.Read(data).Property("param") as JsonObject ?? [])
        {
            if (key == "" || value == null) continue;
            KVTSDK.serverDynamicData[key] = value.Text();
            Log.Info($"{key}=> {value.Text()}");
        }
        if (KVTSDK._onGotPackageListDataEvent == null) return;
        Log.Info("call event");
        KVTSDK._onGotPackageListDataEvent(data);
    }

    public void onGotCDKey(string data)
    {
        PrintLog("onGotCDKey:", data);
        var reply = Json.Read(data) as JsonObject;
        if (reply == null || reply.Text("status") == "0") KVTSDK.mInf?.ShowTips("Invalid Code");
        else if (reply.ContainsKey("status")) giveUserReward(data);
    }

    public void jumpPage(string data)
    {
        PrintLog("jumpPage : ", data);
        callback?.JumpPage(data);
    }

    public void UseUIMode(string modeId)
    {
        PrintLog("UseUIMode:", modeId);
        if (TryParseInt(modeId, out var number)) callback?.UseUIMode(number);
    }

    protected override void OnCreated() => Object.SurviveSceneLoads();

    private static void PrintLog(string message, string data) => Log.Info($"SDKCallbackInf {message}{data}");

    private static bool TryParseInt(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}
