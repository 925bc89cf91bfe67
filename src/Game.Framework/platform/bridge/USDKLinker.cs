namespace Game.Framework;

/// <summary>Holds the settings of the bridge in the start scene, creates the bridge and starts the publisher's services.</summary>
public sealed class USDKLinker : Component
{
    /// <summary>The object that receives the answers of the publisher's services.</summary>
    internal const string BridgeName = "SDKLinkUI";

    private static USDKLinker? instance;

    public int appId;
    public string testUIDPC = "";
    /// <summary>Uses the publisher's other library instead of the bridge's class.</summary>
    public bool isQNGame;
    public bool mIsCTCardPC;
    public bool mIsCMUserPC;
    public bool mIsCUCardPC;
    public bool mIsSpecialUserPC;
    public bool mNeedShowSmallGiftPushPC;
    public bool useTestPayConfirmPC;
    public bool mIsMonthlyStatusPC;
    public string testParamKey = "";
    public string testParamValue = "";
    public bool testInternetPC = true;
    public string chanelId = "";
    /// <summary>Test servers for developer mode: "http://host:port".</summary>
    public string userServerPC = "";
    public string webServerPC = "";
    public string chatPagePC = "";
    public string testServerUid = "";

    public bool hasInited { get; private set; }

    /// <summary>The instance in the loaded scenes. First access creates the bridge.</summary>
    public static USDKLinker? Instance
    {
        get
        {
            if (instance.Exists()) return instance;
            instance = World.First<USDKLinker>();
            instance?.CreateLayout();
            return instance;
        }
    }

    public void CreateLayout()
    {
        if (hasInited) return;
        hasInited = true;
        if (World.First<UTervolk>() == null) UTervolk.Instance = CreateChild(BridgeName).Add<UTervolk>();

        var paymentObject = World.Find("JavaInterface") ?? CreateChild("JavaInterface");
        if (World.First<UJavaInterface>() == null) paymentObject.Add<UJavaInterface>();
        if (World.First<UPayment>() == null) UPayment.Instance = paymentObject.Add<UPayment>();
        var paySDK = World.First<UPaymentSDK>() ?? paymentObject.Add<UPaymentSDK>();
        UPayment.Instance!.paySDK ??= paySDK;
        Init();
    }

    public void Init()
    {
        UPayment.Instance!.paySDK!.initPaymentSDK();
        UTervolk.Instance!.initSDK();
        UPaymentConfigManager.Initialize();
    }

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        instance = this;
        CreateLayout();
    }

    private SceneObject CreateChild(string name) => new(name, Transform);
}
