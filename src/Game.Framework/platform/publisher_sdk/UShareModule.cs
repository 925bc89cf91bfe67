namespace Game.Framework;

/// <summary>Sharing on phones, and invitations between friends. Does nothing where sharing isn't available.</summary>
public static class UShareModule
{
    private const string QQClassName = "com.tervk.sdk.share.QQUtil";
    private const string WXClassName = "com.tervk.sdk.share.WXUtil";

    public static void shareToQQ(string qqAppId, string title, string message, string summary, string imgUrl)
        => JavaClass.Find(QQClassName)?.Call("shareQQ", JavaClass.Activity, qqAppId, title, message, summary, imgUrl);
    public static void shareToWXFriend(string message, string summary)
        => JavaClass.Find(WXClassName)?.Call("shareTextToFirend", JavaClass.Activity, message, summary);
    public static void shareToWXTimeLine(string message, string summary)
        => JavaClass.Find(WXClassName)?.Call("shareTextToTimeline", JavaClass.Activity, message, summary);
    public static void shareImageToWX(string imagePath) => JavaClass.Find(WXClassName)?.Call("shareImage", JavaClass.Activity, imagePath);

    /// <summary>The player's own invitation in the service's format; an empty text without a service.</summary>
    public static void getInviteInfo(Action<string>? callback) => CallService("getShareInfo", callback);

    /// <summary>Reports who invited the player.</summary>
    public static void submitShareResult(string firentInviteCode, Action<string>? callback)
        => CallService("submitShareInfo", "submitShareResult", callback, firentInviteCode);

    private static void CallService(string method, Action<string>? callback) => CallService(method, method, callback);

    private static void CallService(string method, string tag, Action<string>? callback, params object?[] arguments)
    {
        if (UTervolk.Instance?.GetSDKJavaClass() is not { } javaClass) callback?.Invoke("");
        else javaClass.Call(method, [.. arguments, UTools_StringCallback.newInstance(tag, callback)]);
    }
}
