namespace Game.Framework;

/// <summary>Base class for app store logins, used directly by builds without one.</summary>
public class USDKInstance
{
    /// <summary>The login class; null if there is none, in which case only quitting works.</summary>
    public JavaClass? mJavaClass { get; protected set; }

    public virtual void Init() => mJavaClass = UTervolk.Instance?.GetSDKJavaClass();
    public virtual void Login() { }
    public virtual void SwitchAccount() { }
    public virtual void OnGamePause() { }

    public virtual void ExitGame()
    {
        if (UPayment.Instance?.paySDK is { } paymentSdk) paymentSdk.exitGame();
        else World.Quit();
    }
}
