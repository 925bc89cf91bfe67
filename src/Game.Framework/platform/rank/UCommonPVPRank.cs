using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Game.Framework;

/// <summary>The boards for player battles. The callers interpret the answers.</summary>
public sealed class UCommonPVPRank : RankService
{
    private static UCommonPVPRank? instance;

    private readonly Dictionary<string, Action<string>?> callbacks = [];
    /// <summary>One callback for each named action.</summary>
    private readonly Dictionary<string, Action<string>?> getCommonPVPDataCallbacks = [];

    public static UCommonPVPRank Instance => instance = FindOnBridge(instance);

    public void SetPvpArchive(string jsonData, Action<string>? callback)
        => SendRequest(callback, nameof(OnSetPvpArchiveCallback), "setPvpArchiveT", "setArchive", new() { ["data"] = jsonData }, jsonData);

    public void GetPvpArchive(string rank_type, Action<string>? callback)
        => SendRequest(callback, nameof(OnGetPvpArchiveCallback), "getPvpArchiveT", "getArchive", new() { ["type"] = rank_type }, rank_type);

    public void GetPvpRank(string rank_type, int startRank, int endRank, bool getOldRank, Action<string>? callback)
    {
        var fields = new Dictionary<string, string>
        {
            ["startR"] = Texts.Of(startRank), ["endR"] = Texts.Of(endRank), ["type"] = rank_type, ["old"] = getOldRank ? "1" : "0",
        };
        SendRequest(callback, nameof(OnGetPvpRankCallback), "getPvpRankT", "getRank", fields, rank_type, startRank, endRank, getOldRank);
    }

    public void SetPvpRank(string rank_type, float scoreChange, Action<string>? callback)
    {
        var fields = new Dictionary<string, string> { ["value"] = Texts.Of(scoreChange), ["type"] = rank_type };
        SendRequest(callback, nameof(OnSetPvpRankCallback), "setPvpRankT", "setRank", fields, rank_type, scoreChange);
    }

    public void GetPvpRival(string rank_type, string fuid, Action<string>? callback)
    {
        var fields = new Dictionary<string, string> { ["fuid"] = fuid, ["type"] = rank_type };
        SendRequest(callback, nameof(OnGetPvpRivalCallback), "getPvpRivalT", "getRival", fields, rank_type, fuid);
    }

    public void getPvpNearUsers(string rank_type, float value, Action<string>? callback)
    {
        var fields = new Dictionary<string, string> { ["value"] = Texts.Of(value), ["type"] = rank_type };
        SendRequest(callback, nameof(OnGetPvpNearUsersCallback), "getPvpNearUsersT", "getNearUsers", fields, rank_type, value);
    }

    /// <summary>Calls a named action of the service; ignored without a service.</summary>
    public void getCommonPVPData(string action, Dictionary<string, string>? param, Action<string>? callback)
    {
        getCommonPVPDataCallbacks[action] = callback;
        var text = param == null ? "" : Json.Write(JsonSerializer.SerializeToNode(param)!);
        if (!UTervolk.InEditor)
        {
            mJavaClass?.Call("getCommonDataT", action, text, nameof(OnGetCommonPVPDataCallback));
            return;
        }
        var isSent = TryQueryTestServer("commonpvp/commonInterface", new() { ["action"] = action, ["param"] = text }, Forward);
        if (!isSent) Forward("");

        // A test server's answer doesn't contain the action, so it is added here.
        void Forward(string reply)
        {
            var replyWithAction = Json.ReadObject(reply);
            replyWithAction["actionCode"] = action;
            OnGetCommonPVPDataCallback(Json.Write(replyWithAction));
        }
    }

    public void checkCommonFilter(string type, string paramJson, Action<string>? callback)
    {
        if (mJavaClass == null) callback?.Invoke("");
        else mJavaClass.Call("checkCommonFilterT", type, paramJson, InterfaceCallbackCreator.createCallback("checkCommonFilter", callback));
    }

    // The service calls these methods by name.
    public void OnSetPvpArchiveCallback(string data) => OnReply(data);
    public void OnGetPvpArchiveCallback(string data) => OnReply(data);
    public void OnGetPvpRankCallback(string data) => OnReply(data);
    public void OnSetPvpRankCallback(string data) => OnReply(data);
    public void OnGetPvpRivalCallback(string data) => OnReply(data);
    public void OnGetPvpNearUsersCallback(string data) => OnReply(data);
    public void OnGetCommonPVPDataCallback(string data)
        => getCommonPVPDataCallbacks.GetValueOrDefault(Json.ReadObject(data).Text("actionCode"))?.Invoke(data);

    private void SendRequest(
        Action<string>? callback, string callbackMethod, string method, string path, Dictionary<string, string> fields, params object?[] arguments)
    {
        callbacks[callbackMethod] = callback;
        SendRequest(method, callbackMethod, data => OnReply(data, callbackMethod), "commonpvp/" + path, fields, arguments);
    }

    private void OnReply(string data, [CallerMemberName] string callbackMethod = "") => callbacks.GetValueOrDefault(callbackMethod)?.Invoke(data);
}
