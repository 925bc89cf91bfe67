namespace Game.Data;

/// <summary>
/// Gives heroes their skill points as the item store changes, and holds what screens and purchases share. It lives in the scene of
/// the screens.
/// </summary>
public sealed partial class UIHelp : USingletonMono<UIHelp>
{
    private const string TestChannel = "9999999";
    private const string TestChannelOfIOS = "5251559";

    /// <summary>The account is locked out of the rank service; the main menu then says so.</summary>
    public static bool is_Black;

    public ResourcePool? uiPool;
    /// <summary>The roots of normal and pop-up screens.</summary>
    public URootsLayer nomal;
    public URootsLayer pouple;
    /// <summary>Covers the screen while a payment runs.</summary>
    public SceneObject? payLoading;
    /// <summary>The graphics quality on a desktop.</summary>
    public QualityLevel WidowsQuality = QualityLevel.High;

    // For developers: the engine's log, and codes that the redeem box runs here instead of sending them. Off outside the test channel.
    public bool IsDebug;
    public bool IsCode;

    /// <summary>Keeps the back key's setting while a payment disables the key.</summary>
    public bool isBack { get; set; }
    /// <summary>Whether a hero is being levelled up in one go. Failed payments are not reported one by one then.</summary>
    public bool isOnekeyUpLv { get; set; }

    /// <summary>Whether the game runs on the channel that developers use for tests.</summary>
    public static bool IsTestChannel => USDKUtils.UChannelID.Current == (isIOS ? TestChannelOfIOS : TestChannel);

    public static bool isIOS => Platform.Current.IsIOS || USDKManager.Instance.scriptDefineSymbol == "ios";

    static UIHelp() => World.AfterReset += () => is_Black = false;

    public void SetPayLoading(bool active)
    {
        if (!isIOS) payLoading?.SetActive(active);
    }

    protected override void OnCreated() => Object.SurviveSceneLoads();

    protected override void OnStarted()
    {
        Log.Info($"isIoS {isIOS}");
        var channel = USDKUtils.UChannelID.Current;
        Log.Info(channel == "" ? "channel_null" : "channel " + channel);
        if (channel == "" || IsTestChannel) return;
        IsDebug = false;
        IsCode = false;
    }
}
