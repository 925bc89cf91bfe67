namespace Game.Framework;

/// <summary>
/// Asks the publisher's rank service; in the editor a test server. For each kind of request one caller waits, the latest. Where there is no
/// service, every request is answered at once with an empty text.
/// </summary>
public abstract class RankService : Component
{
    private const string BridgeName = "SDKLinkUI";

    /// <summary>Null where the publisher has no such service.</summary>
    protected JavaClass? mJavaClass { get; private set; }

    /// <summary>The one on the bridge, to which the service's answers go.</summary>
    protected static T Find<T>(T? known) where T : RankService, new()
    {
        if (known.Exists() && known.Name == BridgeName) return known;
        if (World.Find(BridgeName) is { } bridge) return bridge.GetOrAdd<T>();
        DravoLog.Log("你的场景中必须要有一个SDKLinkUI对象");
        return known.OrNull() ?? new SceneObject(typeof(T).Name).Add<T>();
    }

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        // Answers go to the bridge by its name and would find nobody elsewhere.
        if (Name == BridgeName) mJavaClass = JavaClass.Find(JavaClass.RankApi);
    }

    /// <summary>Sends a request whose answer comes to a method of that name.</summary>
    protected void Ask(
        string method, string answer, Action<string> hear, string path, Dictionary<string, string> fields, params object?[] arguments)
    {
        if (mJavaClass != null) mJavaClass.Call(method, [.. arguments, answer]);
        else if (!TryTest(path, fields, hear)) hear("");
    }

    /// <summary>Whether a test server was asked instead.</summary>
    protected bool TryTest(string path, Dictionary<string, string> fields, Action<string> hear)
    {
        if (!UTervolk.InEditor || UServerTest.Instance is not { } server) return false;
        StartRoutine(server.getFromServer(path, fields, hear));
        return true;
    }
}
