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
    /// <summary>How much a desktop can draw.</summary>
    public QualityLevel WidowsQuality = QualityLevel.High;

    // For developers: the engine's log, and codes that the redeem box runs here instead of sending them. Off outside the test channel.
    public bool IsDebug;
    public bool IsCode;

    /// <summary>The back key's setting, while a payment has it.</summary>
    public bool isBack { get; set; }
    /// <summary>A hero is being raised in one go; then failures aren't told one by one.</summary>
    public bool isOnekeyUpLv { get; set; }

    /// <summary>Where developers try things out.</summary>
    public static bool IsTestChannel => USDKUtils.UChannelID.Current == (isIOS ? TestChannelOfIOS : TestChannel);

    public static bool isIOS => Platform.Current.IsIOS || USDKManager.Instance.scriptDefineSymbol == "ios";

    static UIHelp() => World.Emptied += () => is_Black = false;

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
        if (channel != "" && !IsTestChannel) IsDebug = IsCode = false;
    }
}
