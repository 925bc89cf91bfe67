namespace Game;

/// <summary>The arena of the publisher's service. Each request waits for its own answer.</summary>
public sealed partial class UTervolk
{
    public void getArenaList(Action<string>? callback) => AskArena("getArenaList", callback);
    public void getArenaRival(Action<string>? callback) => AskArena("getArenaRival", callback);
    public void submitArenaResult(string rival_uid, string is_win, string my_srore, string rival_score, Action<string>? callback)
        => AskArena("submitArenaResult", callback, rival_uid, is_win, my_srore, rival_score);

    private void AskArena(string method, Action<string>? callback, params object?[] arguments)
    {
        if (InEditor) DravoLog.Log(method + " 该接口需要在手机上可用！");
        else mJavaClass?.Call(method, [.. arguments, UTools_StringCallback.newInstance(method, callback)]);
    }
}
