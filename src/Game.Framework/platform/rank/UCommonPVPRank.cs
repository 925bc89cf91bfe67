using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// The boards of the publisher's rank service. For each kind of request one caller waits, the latest, and for named actions one for each
/// name. What an answer means is the caller's business.
/// </summary>
public sealed class UCommonPVPRank : Component
{
    private const string BridgeName = "SDKLinkUI";

    private static UCommonPVPRank? instance;

    private readonly Dictionary<string, Action<string>?> waiting = [];
    private readonly Dictionary<string, Action<string>?> getCommonPVPDataCallbacks = [];
    private JavaClass? mJavaClass;

    /// <summary>Lives on the bridge. Where there is none, every request is answered at once with an empty text.</summary>
    public static UCommonPVPRank Instance
    {
        get
        {
            if (instance.Exists() && instance.Name == BridgeName) return instance;
            if (World.Find(BridgeName) is { } bridge) return instance = bridge.Get<UCommonPVPRank>() ?? bridge.Add<UCommonPVPRank>();
            DravoLog.Log("你的场景中必须要有一个SDKLinkUI对象");
            return instance.Exists() ? instance : instance = new SceneObject(nameof(UCommonPVPRank)).Add<UCommonPVPRank>();
        }
    }

    public void SetPvpArchive(string jsonData, Action<string>? callback)
        => Ask("setPvpArchiveT", nameof(OnSetPvpArchiveCallback), callback, jsonData);
    public void GetPvpArchive(string rank_type, Action<string>? callback)
        => Ask("getPvpArchiveT", nameof(OnGetPvpArchiveCallback), callback, rank_type);
    public void GetPvpRank(string rank_type, int startRank, int endRank, bool getOldRank, Action<string>? callback)
        => Ask("getPvpRankT", nameof(OnGetPvpRankCallback), callback, rank_type, startRank, endRank, getOldRank);
    public void SetPvpRank(string rank_type, float scoreChange, Action<string>? callback)
        => Ask("setPvpRankT", nameof(OnSetPvpRankCallback), callback, rank_type, scoreChange);
    public void GetPvpRival(string rank_type, string fuid, Action<string>? callback)
        => Ask("getPvpRivalT", nameof(OnGetPvpRivalCallback), callback, rank_type, fuid);
    public void getPvpNearUsers(string rank_type, float value, Action<string>? callback)
        => Ask("getPvpNearUsersT", nameof(OnGetPvpNearUsersCallback), callback, rank_type, value);

    /// <summary>A named action of the service. Without a service it is dropped.</summary>
    public void getCommonPVPData(string action, Dictionary<string, string>? param, Action<string>? callback)
    {
        getCommonPVPDataCallbacks[action] = callback;
        var text = param == null ? "" : Json.Write(JsonSerializer.SerializeToNode(param)!);
        if (UTervolk.InEditor) OnGetCommonPVPDataCallback(Json.Write(new JsonObject { ["actionCode"] = action }));
        else mJavaClass?.Call("getCommonDataT", action, text, nameof(OnGetCommonPVPDataCallback));
    }

    public void checkCommonFilter(string type, string paramJson, Action<string>? callback)
    {
        if (mJavaClass == null) callback?.Invoke("");
        else mJavaClass.Call("checkCommonFilterT", type, paramJson, InterfaceCallbackCreator.createCallback("checkCommonFilter", callback));
    }

    // The service answers by these names.
    public void OnSetPvpArchiveCallback(string data) => Hear(data);
    public void OnGetPvpArchiveCallback(string data) => Hear(data);
    public void OnGetPvpRankCallback(string data) => Hear(data);
    public void OnSetPvpRankCallback(string data) => Hear(data);
    public void OnGetPvpRivalCallback(string data) => Hear(data);
    public void OnGetPvpNearUsersCallback(string data) => Hear(data);
    public void OnGetCommonPVPDataCallback(string data)
        => getCommonPVPDataCallbacks.GetValueOrDefault(Json.ReadObject(data).Text("actionCode"))?.Invoke(data);

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        // Answers go to the bridge by its name and would find nobody elsewhere.
        if (Name == BridgeName) mJavaClass = JavaClass.Find(JavaClass.RankApi);
    }

    private void Ask(string method, string answer, Action<string>? callback, params object?[] arguments)
    {
        waiting[answer] = callback;
        if (mJavaClass == null) callback?.Invoke("");
        else mJavaClass.Call(method, [.. arguments, answer]);
    }

    private void Hear(string data, [CallerMemberName] string answer = "") => waiting.GetValueOrDefault(answer)?.Invoke(data);
}
