namespace Game.Framework;

/// <summary>Determines the app store of this build, and its login.</summary>
public sealed class USDKManager : Component
{
    private static readonly Dictionary<string, (USDKType Type, UGameChannel Channel)> StoresBySymbol = new(StringComparer.OrdinalIgnoreCase)
    {
        ["baidu"] = (USDKType.Baidu, UGameChannel.百度),
        ["qihoo"] = (USDKType.Qihoo, UGameChannel.奇虎360),
        ["letv"] = (USDKType.LeTV, UGameChannel.乐视),
        ["pps"] = (USDKType.PPS, UGameChannel.PPS),
        ["anzhi"] = (USDKType.AnZhi, UGameChannel.安智包),
        ["momo"] = (USDKType.Momo, UGameChannel.陌陌包),
    };

    private static USDKManager? instance;

    /// <summary>The build symbol: an app store, "ios", or empty.</summary>
    public string scriptDefineSymbol = "";

    public USDKInstance sdkInstance { get; private set; } = new();

    public static USDKManager Instance
    {
        get
        {
            if (!instance.Exists()) instance = World.First<USDKManager>() ?? new SceneObject("SDKManager").Add<USDKManager>();
            return instance;
        }
    }

    public static string GetChannelSymbol(UGameChannel channel) => channel switch
    {
        UGameChannel.奇虎360 => "Qihoo",
        UGameChannel.百度 => "Baidu",
        UGameChannel.PPS => "PPS",
        UGameChannel.安智包 => "AnZhi",
        UGameChannel.陌陌包 => "Momo",
        UGameChannel.乐视 => "LeTV",
        _ => "",
    };

    public void Initialize()
    {
        Log.Info("scriptDefineSymbol===" + scriptDefineSymbol);
        var (type, channel) = StoresBySymbol.GetValueOrDefault(scriptDefineSymbol);
        sdkInstance = USDKFactory.CreateSDKInstance(type);
        USDKUtils.curChannel = channel;
        if (Platform.Current.Bridge == BridgeKind.Publisher) sdkInstance.Init();
    }

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        instance = this;
    }
}
