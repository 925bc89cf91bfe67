namespace Game.Framework;

/// <summary>The arena on the publisher's service. Each request has its own callback.</summary>
public sealed partial class UTervolk
{
    public void getArenaList(Action<string>? callback) => RequestArena("getArenaList", "arena/list", callback);
    public void getArenaRival(Action<string>? callback) => RequestArena("getArenaRival", "arena/rival", callback);

    public void submitArenaResult(string rival_uid, string is_win, string my_srore, string rival_score, Action<string>? callback)
    {
        var fields = new Dictionary<string, string>
        {
            ["rival_uid"] = rival_uid, ["is_win"] = is_win, ["my_score"] = my_srore, ["rival_score"] = rival_score,
        };
        RequestArena("submitArenaResult", "arena/subPK", callback, fields);
    }

    private void RequestArena(string method, string path, Action<string>? callback, Dictionary<string, string>? fields = null)
    {
        if (InEditor) QueryTestServer(method, path, callback, fields);
        else mJavaClass?.Call(method, [.. fields?.Values ?? Enumerable.Empty<string>(), UTools_StringCallback.newInstance(method, callback)]);
    }

    /// <summary>In developer mode, queries a test server instead of the phone's service, if the scene has one.</summary>
    private static void QueryTestServer(string method, string path, Action<string>? callback, Dictionary<string, string>? fields = null)
    {
        if (UServerTest.Instance is { } server) server.getFromServer_(path, fields, callback);
        else DravoLog.Log(method + " 该接口需要在手机上可用！");
    }
}
