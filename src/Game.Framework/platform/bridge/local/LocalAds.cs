namespace Game.Framework;

/// <summary>The desktop version has no adverts and no videos.</summary>
internal sealed class LocalAds : JavaClass
{
    protected override object? Invoke(string method, object?[] arguments)
    {
        switch (method)
        {
            case "getVideoPosInfo": return "[]";
            case "ShowWithCallbackName":
                SendReply((string)arguments[1]!, "OnNoData", Texts.Of((int)KVTSDK.GetPushType((int)arguments[0]!)));
                return null;
            default: return ReportUnknownMethod(method);
        }
    }
}
