namespace Game.Framework;

public sealed class UMomoSDKInstance : USDKInstance
{
    public override void Init() => mJavaClass = JavaClass.Find("com.tervk.momosdk.api.MomoSdkApi");
    public override void Login() => mJavaClass?.Call("momoLogin");
}
