namespace Game.Framework;

/// <summary>
/// Receives the messages to the publisher's library in scenes without the game's bridge. Both need an object of the same name, so a scene can have
/// only one of them.
/// </summary>
public sealed class SDKLinkUI : Component
{
    private static SDKLinkUI? _instance;

    /// <summary>Parses messages about items; the library's own parser if empty.</summary>
    public SDKCallbackInf? _inf;

    public Action<string>? uploadRankCB { get; set; }
    public Action<string>? getRanksDataCB { get; set; }

    public static SDKLinkUI? Instance
    {
        get
        {
            if (!_instance.Exists()) _instance = World.First<SDKLinkUI>();
            return _instance;
        }
    }

    public SDKCallbackInf? inf
    {
        get
        {
            if (!_inf.Exists()) _inf = KVTSDK.user.getInf();
            return _inf;
        }
    }

    public void giveUserReward(string data) => inf?.giveUserReward(data);
    public void AddItem(string data) => giveUserReward(data);
    public void reduceUserItems(string data) => inf?.reduceUserItems(data);
    public void getNeverReadMailNum() => KVTSDK.mInf?.OnMailCountChanged(KVTSDK.user.getNeverReadMailNum());
    public void OnUploadRankScoreResultReceiver(string data) => uploadRankCB?.Invoke(data);
    public void OnGetRankDataResultReceiver(string data) => getRanksDataCB?.Invoke(data);

    /// <summary>Orders are queued until a listener is registered.</summary>
    public void KVTMissionOrders(string data)
    {
        Log.Info("KVTMissionOrders>>>>" + data);
        if (data == "") return;
        if (KVTSDK._onKVTMissOrderEvent != null) KVTSDK._onKVTMissOrderEvent(data);
        else KVTSDK.missOrdersBeforeEventReg.Add(data);
    }

    public void RefuseStoragePermission(string data)
    {
        Log.Info("RefuseStoragePermission>>>>" + KVTSDK._onRefuseStoragePermissionEvent);
        if (KVTSDK._onRefuseStoragePermissionEvent != null) KVTSDK._onRefuseStoragePermissionEvent();
        else KVTSDK.isAlreadyRefuseStoragePermission = true;
    }

    protected override void OnCreated()
    {
        Object.Name = nameof(SDKLinkUI);
        Object.SurviveSceneLoads();
    }
}
