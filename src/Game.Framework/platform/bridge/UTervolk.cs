using System.Collections;

namespace Game.Framework;

/// <summary>
/// The bridge to the publisher's services: calls their class, receives their answers as messages, and uses fallbacks where the class is missing. The
/// game accesses it through <see cref="USDKUtils"/>.
/// </summary>
public sealed partial class UTervolk : Component
{
    /// <summary>The level that is reported outside a battle.</summary>
    internal const int NoLevel = -9999;

    private static UTervolk? instance;

    /// <summary>The messages that the bridge shows to the player.</summary>
    public static ULanguageInf mLanguageInf = new();

    private JavaClass? mJavaClass;

    /// <summary>The last time reported by the server; year 1 until then.</summary>
    public DateTime startTime;

    static UTervolk() => World.AfterReset += () =>
    {
        mLanguageInf = new ULanguageInf();
        OnInit = null;
        OnGotPackageListData = null;
        OnGotServerRewardData = null;
        OnChannelLoginListener = null;
        isAlreadyInited = false;
    };

    /// <summary>Null in a scene without a bridge.</summary>
    public static UTervolk? Instance
    {
        get
        {
            if (!instance.Exists()) instance = World.First<UTervolk>();
            return instance;
        }
        set => instance = value;
    }

    /// <summary>Developer mode, in which answers come from the settings of the <see cref="USDKLinker"/>.</summary>
    internal static bool InEditor => Platform.Current.Bridge == BridgeKind.Editor;

    public bool isLandscape => Display.IsLandscape;
    public int appId => USDKLinker.Instance?.appId ?? 0;
    public string testParamKey => USDKLinker.Instance?.testParamKey ?? "";
    public string testParamValue => USDKLinker.Instance?.testParamValue ?? "";
    public bool testInternetPC => USDKLinker.Instance?.testInternetPC ?? true;

    public string chanelId
    {
        get => USDKLinker.Instance?.chanelId ?? "";
        set
        {
            if (USDKLinker.Instance is { } linker) linker.chanelId = value;
        }
    }

    /// <summary>A desktop's local services need no network.</summary>
    public bool IsHaveInternet => InEditor ? testInternetPC : mJavaClass is LocalSdk || Web.IsReachable;

    public ULanguageInf getLangugae() => mLanguageInf;
    public void setLanguageInf(ULanguageInf inf) => mLanguageInf = inf;

    public JavaClass? GetSDKJavaClass() => mJavaClass;

    public void CallMethod(string method) => mJavaClass?.Call(method);
    public void CallMethod(string method, int value) => mJavaClass?.Call(method, value);
    public void CallMethod(string method, string value) => mJavaClass?.Call(method, value);
    public void CallMethod(string method, float value) => mJavaClass?.Call(method, value);

    /// <summary>The highest completed level, or the current one; <see cref="NoLevel"/> outside a battle.</summary>
    public int GetGameLevel(bool isMaxLeve)
    {
        if (isMaxLeve) return UInnerDataManager.MaxLevel;
        return UInnerDataManager.IsGaming ? UInnerDataManager.CurrentLevel : NoLevel;
    }

    public string getChannelID()
    {
        if (chanelId == "" && mJavaClass != null)
        {
            chanelId = mJavaClass.Call<string>("getChannelId") ?? "";
            USDKUtils.LogOnTestChannel("CurrentChannel = " + chanelId);
        }
        return chanelId;
    }

    public void ShowAlertTip(string tip) => Tip.Show(tip);

    /// <summary>Queries a test server and passes the answer to one of the bridge's methods; an empty text if the query fails.</summary>
    public IEnumerator TestOnPC(string url, string callback, IEnumerable<KeyValuePair<string, string>>? extParam = null)
    {
        var reply = "";
        if (IsHaveInternet)
        {
            var request = Web.Post(url, [.. GetBasicForm(), .. extParam ?? []]);
            yield return request;
            reply = request.Text;
        }
        Object.Send(callback, reply, required: true);
    }

    private List<KeyValuePair<string, string>> GetBasicForm()
    {
        List<KeyValuePair<string, string>> form = [new("app_id", Texts.Of(appId)), new("channel_id", getChannelID())];
        if (UDataSupport.Instance != null) form.Add(new("data", UInnerDataManager.PakcageData));
        form.Add(new("payLimit", Texts.Of((int)UPayment.TodayPay)));
        form.Add(new("uid", USDKLinker.Instance?.testServerUid ?? ""));
        return form;
    }
}
