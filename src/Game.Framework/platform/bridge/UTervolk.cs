using System.Collections;

namespace Game.Framework;

/// <summary>
/// The bridge to the publisher's services. It calls their class, hears their answers as messages, and takes a fallback for everything
/// where there is no such class. The game reaches it through <see cref="USDKUtils"/>.
/// </summary>
public sealed partial class UTervolk : Component
{
    private static UTervolk? instance;

    /// <summary>What the bridge tells the player.</summary>
    public static ULanguageInf mLanguageInf = new();

    private JavaClass? mJavaClass;

    /// <summary>The server's time as it was told last; the year 1 until then.</summary>
    public DateTime startTime;

    static UTervolk() => World.Emptied += () =>
    {
        mLanguageInf = new ULanguageInf();
        (OnInit, OnGotPackageListData, OnGotServerRewardData, OnChannelLoginListener) = (null, null, null, null);
        isAlreadyInited = false;
    };

    /// <summary>Null in a scene without the bridge.</summary>
    public static UTervolk? Instance { get => instance.Exists() ? instance : instance = World.First<UTervolk>(); set => instance = value; }

    /// <summary>The developer's run mode, answered from the settings of the link component.</summary>
    internal static bool InEditor => Platform.Current.Bridge == BridgeKind.Editor;

    public bool isLandscape => Display.Width > Display.Height;
    public int appId => USDKLinker.Instance?.appId ?? 0;
    public string testParamKey => USDKLinker.Instance?.testParamKey ?? "";
    public string testParamValue => USDKLinker.Instance?.testParamValue ?? "";
    public bool testInternetPC => USDKLinker.Instance?.testInternetPC ?? true;

    public string chanelId
    {
        get => USDKLinker.Instance?.chanelId ?? "";
        set
        {
            if (USDKLinker.Instance is { } link) link.chanelId = value;
        }
    }

    /// <summary>The services of a desktop are in reach without any network.</summary>
    public bool IsHaveInternet => InEditor ? testInternetPC : mJavaClass is LocalSdk || Web.IsReachable;

    public ULanguageInf getLangugae() => mLanguageInf;
    public void setLanguageInf(ULanguageInf inf) => mLanguageInf = inf;

    public JavaClass? GetSDKJavaClass() => mJavaClass;

    public void CallMethod(string method) => mJavaClass?.Call(method);
    public void CallMethod(string method, int value) => mJavaClass?.Call(method, value);
    public void CallMethod(string method, string value) => mJavaClass?.Call(method, value);
    public void CallMethod(string method, float value) => mJavaClass?.Call(method, value);

    /// <summary>The highest passed level, or the one that is played now: -9999 outside a battle.</summary>
    public int GetGameLevel(bool isMaxLeve)
    {
        if (isMaxLeve) return UInnerDataManager.MaxLevel;
        return UInnerDataManager.IsGaming ? UInnerDataManager.CurrentLevel : -9999;
    }

    public string getChannelID()
    {
        if (chanelId == "" && mJavaClass != null)
        {
            chanelId = mJavaClass.Ask<string>("getChannelId") ?? "";
            USDKUtils.LogOnTestChannel("CurrentChannel = " + chanelId);
        }
        return chanelId;
    }

    public void ShowAlertTip(string tip) => Tip.Show(tip);

    /// <summary>Asks a test server and sends its answer to one of the bridge's own methods; an empty text when it can't be asked.</summary>
    public IEnumerator TestOnPC(string url, string callback, IEnumerable<KeyValuePair<string, string>>? extParam = null)
    {
        var answer = "";
        if (IsHaveInternet)
        {
            var request = Web.Post(url, [.. GetBasicForm(), .. extParam ?? []]);
            yield return request;
            answer = request.Text;
        }
        Object.Send(callback, answer, required: true);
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
