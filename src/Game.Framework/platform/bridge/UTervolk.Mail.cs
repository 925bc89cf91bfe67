namespace Game.Framework;

/// <summary>The publisher's mailbox.</summary>
public sealed partial class UTervolk
{
    private Action<int>? mMailCountEvent;
    private Action<string>? OnGetMailResultCallback;
    private Action<string>? mDelMailCallback;

    public void SetMailCountListener(Action<int>? listener)
    {
        mMailCountEvent = listener;
        GetNeverReadMailNum();
    }

    public void GetNeverReadMailNum() => mMailCountEvent?.Invoke(GetUnReadMailNum());

    public int GetUnReadMailNum() => mJavaClass?.Call<int>("getNeverReadMailNum") ?? 0;

    public void getMailList(Action<string>? callback)
    {
        if (InEditor)
        {
            QueryTestServer("getMailList", "game/getMailList", callback);
            return;
        }
        OnGetMailResultCallback = callback;
        mJavaClass?.Call("getAllMailListT", nameof(OnGetMailResult));
    }

    public void OnGetMailResult(string data) => OnGetMailResultCallback?.Invoke(data);

    public void delMail(List<string> ids, Action<string>? callback)
    {
        if (InEditor)
        {
            DravoLog.Log("delMail 该接口需要在手机上可用！");
            return;
        }
        mDelMailCallback = callback;
        if (ids.Count > 0) mJavaClass?.Call("delMailT", string.Join('|', ids), nameof(OnDelMailResultCallback));
    }

    public void OnDelMailResultCallback(string data) => mDelMailCallback?.Invoke(data);
}
