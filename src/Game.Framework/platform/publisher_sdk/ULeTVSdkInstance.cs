namespace Game.Framework;

public sealed class ULeTVSdkInstance : USDKInstance
{
    public override void Init()
    {
        mJavaClass = JavaClass.Find("com.tervk.leshisdk.api.LeShiSDKAPI");
        Log.Info($"LLeTVSDKInstance Init mJavaClass {mJavaClass}");
    }

    public override void Login() => Tell("LLeTVSDKInstance Init Login ", "leShiLogin");
    public override void SwitchAccount() => Tell("LLeTVSDKInstance Init SwitchAccount ", "leShiSwitchUser");

    private void Tell(string line, string method)
    {
        if (mJavaClass == null) return;
        Log.Info(line);
        mJavaClass.Call(method);
    }
}
