namespace Game.Framework;

/// <summary>Starting the bridge, and notifying its listeners.</summary>
public sealed partial class UTervolk
{
    private const string LogCollectionChannel = "9999999";

    public static event Action? OnInit;

    /// <summary>Whether the services have started. Later subscribers are notified immediately.</summary>
    public static bool isAlreadyInited { get; private set; }

    public ULogManager? logSender { get; private set; }

    public void initSDK()
    {
        Log.Info($"UTervolk.initSDK isQNGame:{USDKLinker.Instance?.isQNGame}");
        if (InEditor) startTime = Time.Clock.Now;
        initAPI();
        URank.Initialize();
        logSender = new ULogManager();
        logSender.Initialize();
        if (mJavaClass != null && UCheckLUG.getInstance() == null) Object.Add<UCheckLUG>();
        getPackageListData();
        if (!InEditor && getChannelID() != LogCollectionChannel) return;
        var collectorObject = new SceneObject("LogCollection");
        collectorObject.SurviveSceneLoads();
        collectorObject.Add<UUILogCollect>();
    }

    public void initAPI()
    {
        USDKUtils.LogOnTestChannel("tervk initAPI enter");
        if (!InEditor) chanelId = "";
        if (USDKLinker.Instance is not { isQNGame: true })
        {
            mJavaClass = JavaClass.Find(JavaClass.SdkApi);
            USDKUtils.LogOnTestChannel("initAPIT start");
            mJavaClass?.Call("initAPIT", JavaClass.Activity, appId, "");
            USDKUtils.LogOnTestChannel("InitSDK end");
            Log.Info($"tervk finished:{mJavaClass}");
        }
        OnInit?.Invoke();
        isAlreadyInited = true;
        USDKManager.Instance.Initialize();
        USDKUtils.UServerData.isNeedCurrencyConfirm = true;
    }
}
