namespace Game.Framework;

/// <summary>Sharing on phones, and invitations between friends. Does nothing where sharing isn't available.</summary>
public static class UShareModule
{
    private const string QQ = "com.tervk.sdk.share.QQUtil";
    private const string WX = "com.tervk.sdk.share.WXUtil";

    public static void shareToQQ(string qqAppId, string title, string message, string summary, string imgUrl)
        => JavaClass.Find(QQ)?.Call("shareQQ", JavaClass.Activity, qqAppId, title, message, summary, imgUrl);
    public static void shareToWXFriend(string message, string summary)
        => JavaClass.Find(WX)?.Call("shareTextToFirend", JavaClass.Activity, message, summary);
    public static void shareToWXTimeLine(string message, string summary)
        => JavaClass.Find(WX)?.Call("shareTextToTimeline", JavaClass.Activity, message, summary);
    public static void shareImageToWX(string imagePath) => JavaClass.Find(WX)?.Call("shareImage", JavaClass.Activity, imagePath);

    /// <summary>The player's own invitation in the service's format; an empty text without a service.</summary>
    public static void getInviteInfo(Action<string>? callback) => Ask("getShareInfo", callback);

    /// <summary>Reports who invited the player.</summary>
    public static void submitShareResult(string firentInviteCode, Action<string>? callback)
        => Ask("submitShareInfo", "submitShareResult", callback, firentInviteCode);

    private static void Ask(string method, Action<string>? callback) => Ask(method, method, callback);

    private static void Ask(string method, string tag, Action<string>? callback, params object?[] arguments)
    {
        if (UTervolk.Instance?.GetSDKJavaClass() is not { } service) callback?.Invoke("");
        else service.Call(method, [.. arguments, UTools_StringCallback.newInstance(tag, callback)]);
    }
}
