namespace Game.Framework;

public sealed class ULeTVSdkInstance : USDKInstance
{
    public override void Init()
    {
        mJavaClass = JavaClass.Find("com.tervk.leshisdk.api.LeShiSDKAPI");
        Log.Info($"LLeTVSDKInstance Init mJavaClass {mJavaClass}");
    }

    public override void Login() => CallSdk("LLeTVSDKInstance Init Login ", "leShiLogin");
    public override void SwitchAccount() => CallSdk("LLeTVSDKInstance Init SwitchAccount ", "leShiSwitchUser");

    private void CallSdk(string logMessage, string method)
    {
        if (mJavaClass == null) return;
        Log.Info(logMessage);
        mJavaClass.Call(method);
    }
}
