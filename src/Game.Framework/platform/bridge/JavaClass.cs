namespace Game.Framework;

/// <summary>
/// A class of the publisher's services, whose static methods are called by their names. Phones bring them in Java; a desktop has the
/// game's own in their place. What takes a while answers with a message to the object that the call names.
/// </summary>
public abstract class JavaClass
{
    public const string SdkApi = "com.tervk.gamecenter.sdk.offline.api.SdkAPI";
    public const string LogApi = "com.tervk.gamecenter.sdk.offline.api.LogAPI";
    public const string RankApi = "com.tervk.gamecenter.sdk.offline.api.RankAPI";
    public const string PayApi = "com.tervk.PaymentSdkV2.PaymentTerv";
    public const string AdApi = "com.games.qn.sdks.ad.AdSDKApi";

    private static readonly Dictionary<string, JavaClass> Others = [];

    static JavaClass() => World.Emptied += Others.Clear;

    /// <summary>What calls that need the phone's screen get for it.</summary>
    public static object Activity { get; } = new();

    /// <summary>Null where the publisher has no such class: then every operation takes its fallback.</summary>
    public static JavaClass? Find(string name)
    {
        if (Platform.Current.Bridge != BridgeKind.Publisher) return null;
        if (Others.TryGetValue(name, out var other)) return other;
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

    /// <summary>Puts another class in the place of the one of that name.</summary>
    public static void Install(string name, JavaClass other) => Others[name] = other;

    public void Call(string method, params object?[] arguments) => Run(method, arguments);

    /// <summary>The answer, if it is one of the wanted kind.</summary>
    public T? Ask<T>(string method, params object?[] arguments) => Run(method, arguments) is T answer ? answer : default;

    /// <summary>Null for a method without a result.</summary>
    protected abstract object? Run(string method, object?[] arguments);

    /// <summary>Sends a text to a method of the object of that name, in the next frame; an empty name is that of nobody.</summary>
    protected static void Answer(string target, string method, string text) => MainThread.Post(() =>
    {
        if (target == "") return;
        if (World.Find(target) is { } found) found.Send(method, text, required: true);
        else DravoLog.Error($"{method}: there is no object {target} any more");
    });

    protected object? Unknown(string method)
    {
        DravoLog.Error($"{GetType().Name} has no method {method}");
        return null;
    }
}
