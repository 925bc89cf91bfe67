using System.Text;

namespace Game.Framework;

/// <summary>
/// Keeps the game's downloadable assets in step with a content server, and loads them from the copies in the player's folder. No scene has
/// it until there is something to download.
/// </summary>
public sealed partial class UAssetBundleManager : Component
{
    public const string INFO_NAME = "info";
    public const string TIME_NAME = "time";

    private static UAssetBundleManager? mInstance;

    /// <summary>Address of the content server, or a folder of this computer. Below it each game has a folder named by its id.</summary>
    public string contentServer = "";

    private ABConfig config = new();
    private IAssetBundleEditorLoad? editorLoad;
    private string serverPath = "";
    private string rootPath = "";

    /// <summary>The bundles that lie in the player's folder.</summary>
    public ABInfoData LocalInfoData { get; private set; } = new();

    private static UAssetBundleManager? Instance => mInstance.OrNull();

    /// <summary>Told at the end of an update whether it succeeded.</summary>
    public static void SetCompleteCallback(Action<bool>? callback)
    {
        if (Instance is { } manager) manager.mCompleteCallback = callback;
    }

    /// <summary>Told in every frame of an update: percent, and what is going on.</summary>
    public static void SetProgressCallback(Action<int, string>? callback)
    {
        if (Instance is { } manager) manager.mProgressCallback = callback;
    }

    /// <summary>Asks the player before a large download. <see cref="DownAsset"/> takes his answer.</summary>
    public static void SetNetworkTipCallback(Action? callback)
    {
        if (Instance is { } manager) manager.mNetworkTipCallback = callback;
    }

    /// <summary>Starts an update; while one waits for the player, his answer.</summary>
    public static void DownAsset(bool down) => Instance?.DownAssetSelf(down);

    /// <summary>An asset by a path in which the folder of its bundle begins with "$"; null when there is none.</summary>
    public static T? GetAsset<T>(string path) where T : class => Instance?.GetAssetSelf<T>(path);

    /// <summary>Lets go of all bundles. What was taken out of them stays.</summary>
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

    /// <summary>Reads the list of the bundles that are here; an empty one when there is none or it is damaged.</summary>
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

    private string GetFilePath(string name) => FileName(rootPath, name);

    private string FileName(string folder, string name) => $"{folder}{config.version}_{name}";
}
