namespace Game.Framework;

/// <summary>A build without a shop's own login.</summary>
public class USDKInstance
{
    /// <summary>The class of the login; null where there is none, and then only leaving works.</summary>
    public JavaClass? mJavaClass { get; protected set; }

    public virtual void Init() => mJavaClass = UTervolk.Instance?.GetSDKJavaClass();
    public virtual void Login() { }
    public virtual void SwitchAccount() { }
    public virtual void OnGamePause() { }

    public virtual void ExitGame()
    {
        if (UPayment.Instance?.paySDK is { } service) service.exitGame();
        else World.Quit();
    }

    protected static bool IsWide => Display.Width > Display.Height;
}
