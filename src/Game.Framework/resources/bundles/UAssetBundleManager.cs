using System.Text;

namespace Game.Framework;

/// <summary>
/// Keeps the game's downloadable assets in sync with a content server, and loads them from the player's folder. No scene uses it yet.
/// </summary>
public sealed partial class UAssetBundleManager : Component
{
    public const string INFO_NAME = "info";
    public const string TIME_NAME = "time";

    private static UAssetBundleManager? mInstance;

    /// <summary>Address of the content server, or a local folder. Each game has a subfolder named by its id.</summary>
    public string contentServer = "";

    private ABConfig config = new();
    private IAssetBundleEditorLoad? editorLoad;
    private string serverPath = "";
    private string rootPath = "";

    /// <summary>The bundles in the player's folder.</summary>
    public ABInfoData LocalInfoData { get; private set; } = new();

    private static UAssetBundleManager? Instance => mInstance.OrNull();

    /// <summary>Called at the end of an update with its success.</summary>
    public static void SetCompleteCallback(Action<bool>? callback)
    {
        if (Instance is { } manager) manager.mCompleteCallback = callback;
    }

    /// <summary>Called in every frame of an update with the percentage and the current step.</summary>
    public static void SetProgressCallback(Action<int, string>? callback)
    {
        if (Instance is { } manager) manager.mProgressCallback = callback;
    }

    /// <summary>
    /// Called before a download of at least <see cref="NET_TIP_SIZE"/> bytes, to ask the player. Pass the answer to <see cref="DownAsset"/>.
    /// </summary>
    public static void SetNetworkTipCallback(Action? callback)
    {
        if (Instance is { } manager) manager.mNetworkTipCallback = callback;
    }

    /// <summary>
    /// Starts an update. If one is waiting for the player's answer, <paramref name="down"/> is this answer; otherwise it is ignored.
    /// </summary>
    public static void DownAsset(bool down) => Instance?.DownAssetSelf(down);

    /// <summary>Loads an asset by path, in which the bundle's folder starts with "$"; null if there is none.</summary>
    public static T? GetAsset<T>(string path) where T : class => Instance?.GetAssetSelf<T>(path);

    /// <summary>Unloads all bundles. Assets that were loaded from them remain valid.</summary>
    public static void Unload() => Instance?.UnloadSelf();

    protected override void OnCreated()
    {
        mInstance = this;
        Object.SurviveSceneLoads();
        InitABVersion();
        InitPath();
        CreatInfo();
    }

    private void InitABVersion()
    {
        if (Content.Has(ABConfig.CONFIG_PATH))
        {
            config.ParseConfig(Content.Text(ABConfig.CONFIG_PATH) ?? "");
            return;
        }
        DravoLog.Error("找不到版本文件！AssetBundle/config.txt");
        config.SaveConfig();
    }

    private void InitPath()
    {
        var source = Platform.Current.IsEditor ? config.pathType : ABPath.线上;
        rootPath = UPathConfig.PATH_DIR_EXTERN + "/";
        switch (source)
        {
            case ABPath.编辑:
                editorLoad = Get<IAssetBundleEditorLoad>();
                if (editorLoad == null) DravoLog.Error("ABManager 上需要添加 ABEditorLoad");
                break;
            case ABPath.测试: serverPath = Path.GetFullPath($"{Content.Folder}/../Bundle/Release/{config.version}") + "/"; break;
            default: SetPath(); break;
        }
    }

    private void SetPath()
    {
        if (contentServer != "") serverPath = $"{contentServer.TrimEnd('/')}/{Texts.Of(USDKLinker.Instance?.appId ?? 0)}/";
    }

    /// <summary>Loads the list of local bundles; empty if it is missing or damaged.</summary>
    private void CreatInfo()
    {
        LocalInfoData = new ABInfoData();
        var path = GetFilePath(INFO_NAME);
        if (!File.Exists(path)) return;
        Safely.Run(path, () =>
        {
            if (BundleBytes.VerifyBytes(File.ReadAllBytes(path)) is { } list) LocalInfoData = new ABInfoData(Encoding.UTF8.GetString(list));
        });
    }

    private string GetFilePath(string name) => GetVersionedPath(rootPath, name);

    private string GetVersionedPath(string folder, string name) => $"{folder}{config.version}_{name}";
}
