namespace Game.Framework;

/// <summary>Shows adverts through the publisher's class.</summary>
public sealed class Push_CN : IPush
{
    private JavaClass? _mJava;

    private JavaClass? AdClass => _mJava ??= JavaClass.Find(JavaClass.AdApi);

    public override void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback)
    {
        if (AdClass == null)
        {
            callback?.Invoke(false, KVTSDK.GetPushType(position), AdPlayResultCode.未知, 0);
            return;
        }
        var receiver = UTools_StringCallback.CreateUniqueObject("AdCallback_").Add<OlxAdResultCallback>();
        receiver.OnResultEvt = (isSuccess, type, code, value) => callback?.Invoke(isSuccess, type, code, (int)value);
        AdClass.Call("ShowWithCallbackName", position, receiver.Name);
    }

    public override string getVideoPosInfo() => AdClass?.Call<string>("getVideoPosInfo") ?? "";
}
