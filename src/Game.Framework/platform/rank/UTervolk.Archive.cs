namespace Game.Framework;

/// <summary>The player's archive on the publisher's service, the publisher's ranking page, and the check whether the service is available.</summary>
public sealed partial class UTervolk
{
    private Action<bool, string>? OnGameArchiveCB;
    private Action<string>? OnCheckHeartResultCallback;

    public void GameArchive(string data, Action<bool, string>? callback)
    {
        OnGameArchiveCB = callback;
        if (InEditor)
        {
            var url = USDKLinker.Instance?.userServerPC + "/Newgame/gameArchive";
            StartRoutine(TestOnPC(url, nameof(OnGameArchiveResult), [new("data", data)]));
        }
        else
        {
            mJavaClass?.Call("gameArchiveT", data, nameof(OnGameArchiveResult));
        }
    }

    public void OnGameArchiveResult(string text) => OnGameArchiveCB?.Invoke(Json.Read(text).Text("status") == "1", text);

    public void checkHeart(Action<string>? callback)
    {
        if (InEditor)
        {
            DravoLog.Log("checkHeart 该接口需要在手机上可用！");
            return;
        }
        OnCheckHeartResultCallback = callback;
        mJavaClass?.Call("checkHeartT", nameof(OnCheckHeartResult));
    }

    public void OnCheckHeartResult(string text) => OnCheckHeartResultCallback?.Invoke(text);

    public void ShowSDKRank(int type)
    {
        if (InEditor) DravoLog.Log("该排行榜需要在手机上可见！");
        else CallMethod("getRankPage", type);
    }
}
