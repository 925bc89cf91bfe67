namespace Game;

public sealed class UQihooSDKInstance : USDKInstance
{
    public override void Init()
    {
        mJavaClass = JavaClass.Find("com.tervk.sdk360.api.SDK360API");
        Log.Info($"Init QihooSDK mJavaClass:{mJavaClass}");
        mJavaClass?.Call("init", JavaClass.Activity);
    }

    public override void Login() => mJavaClass?.Call("isLandScapeLogin", IsWide);
}
