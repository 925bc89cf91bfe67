namespace Game.Framework;

/// <summary>Shows adverts through the publisher's class.</summary>
public sealed class Push_CN : IPush
{
    private JavaClass? _mJava;

    private JavaClass? Java => _mJava ??= JavaClass.Find(JavaClass.AdApi);

    public override void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback)
    {
        if (Java == null)
        {
            callback?.Invoke(false, KVTSDK.KindOf(position), AdPlayResultCode.未知, 0);
            return;
        }
        var waiting = UTools_StringCallback.Place("AdCallback_").Add<OlxAdResultCallback>();
        waiting.OnResultEvt = (ok, type, code, value) => callback?.Invoke(ok, type, code, (int)value);
        Java.Call("ShowWithCallbackName", position, waiting.Name);
    }

    public override string getVideoPosInfo() => Java?.Ask<string>("getVideoPosInfo") ?? "";
}
