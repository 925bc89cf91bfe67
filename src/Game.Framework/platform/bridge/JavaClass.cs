namespace Game.Framework;

/// <summary>
/// A class of the publisher's services, whose static methods are called by name. On phones it is a Java class, on a desktop a local replacement. Slow
/// calls answer later with a message to the object named in the call.
/// </summary>
public abstract class JavaClass
{
    public const string SdkApi = "com.tervk.gamecenter.sdk.offline.api.SdkAPI";
    public const string LogApi = "com.tervk.gamecenter.sdk.offline.api.LogAPI";
    public const string RankApi = "com.tervk.gamecenter.sdk.offline.api.RankAPI";
    public const string PayApi = "com.tervk.PaymentSdkV2.PaymentTerv";
    public const string AdApi = "com.games.qn.sdks.ad.AdSDKApi";

    private static readonly Dictionary<string, JavaClass> InstalledClasses = [];

    static JavaClass() => World.AfterReset += InstalledClasses.Clear;

    /// <summary>A placeholder for the Android activity that some calls require.</summary>
    public static object Activity { get; } = new();

    /// <summary>Returns null if the publisher has no such class; callers then use their fallbacks.</summary>
    public static JavaClass? Find(string name)
    {
        if (Platform.Current.Bridge != BridgeKind.Publisher) return null;
        if (InstalledClasses.TryGetValue(name, out var installedClass)) return installedClass;
        return name switch
        {
            SdkApi => new LocalSdk(),
            LogApi => new LocalLogs(),
            RankApi => new LocalRanking(),
            PayApi => new LocalPayments(),
            AdApi => new LocalAds(),
            _ => null,
        };
    }

    /// <summary>Replaces the class of this name.</summary>
    public static void Install(string name, JavaClass installedClass) => InstalledClasses[name] = installedClass;

    public void Call(string method, params object?[] arguments) => Invoke(method, arguments);

    /// <summary>Calls a method; returns default if the result isn't a <typeparamref name="T"/>.</summary>
    public T? Call<T>(string method, params object?[] arguments) => Invoke(method, arguments) is T result ? result : default;

    /// <summary>Returns null for a method without a result.</summary>
    protected abstract object? Invoke(string method, object?[] arguments);

    /// <summary>Calls a method of the object with this name in the next frame, with a text as argument. Does nothing if the name is empty.</summary>
    protected static void SendReply(string receiverName, string method, string text) => MainThread.Post(() =>
    {
        if (receiverName == "") return;
        if (World.Find(receiverName) is { } receiver) receiver.Send(method, text, required: true);
        else DravoLog.Error($"{method}: there is no object {receiverName} any more");
    });

    protected object? ReportUnknownMethod(string method)
    {
        DravoLog.Error($"{GetType().Name} has no method {method}");
        return null;
    }
}
