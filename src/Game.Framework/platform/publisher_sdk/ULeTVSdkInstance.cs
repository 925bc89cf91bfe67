namespace Game;

public sealed class ULeTVSdkInstance : USDKInstance
{
    public override void Init() => mJavaClass = JavaClass.Find("com.tervk.leshisdk.api.LeShiSDKAPI");
    public override void Login() => mJavaClass?.Call("leShiLogin");
    public override void SwitchAccount() => mJavaClass?.Call("leShiSwitchUser");
}
