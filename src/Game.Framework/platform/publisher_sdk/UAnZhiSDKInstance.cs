namespace Game.Framework;

public sealed class UAnZhiSDKInstance : USDKInstance
{
    public override void Init()
    {
        mJavaClass = JavaClass.Find("com.tervk.anzhisdk.AnZhiSDK");
        mJavaClass?.Call("init", JavaClass.Activity);
    }

    public override void Login() => mJavaClass?.Call("login");
}
