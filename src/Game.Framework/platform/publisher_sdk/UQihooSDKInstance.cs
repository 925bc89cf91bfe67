namespace Game.Framework;

public sealed class UQihooSDKInstance : USDKInstance
{
    public override void Init()
    {
        Log.Info("Init QihooSDK");
        mJavaClass = JavaClass.Find("com.tervk.sdk360.api.SDK360API");
        Log.Info($"mJavaClass:{mJavaClass}");
        Log.Info("Init QihooSDK Start");
        mJavaClass?.Call("init", JavaClass.Activity);
        Log.Info("Init QihooSDK End");
    }

    public override void Login() => mJavaClass?.Call("isLandScapeLogin", Display.IsLandscape);
}
