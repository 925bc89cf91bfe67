namespace Game.Framework;

public sealed class UBaiduSDKInstance : USDKInstance
{
    public override void Init()
    {
        mJavaClass = JavaClass.Find("com.tervk.baidusdk.api.BaiDuSDKAPI");
        mJavaClass?.Call("init", JavaClass.Activity, Display.IsLandscape);
    }

    public override void OnGamePause() => mJavaClass?.Call("gamePause");
}
