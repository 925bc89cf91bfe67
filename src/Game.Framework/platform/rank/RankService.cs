namespace Game.Framework;

/// <summary>
/// Queries the publisher's rank service, or a test server in developer mode. For each kind of request, only the latest caller gets the answer.
/// Without a service, every request is answered immediately with an empty text.
/// </summary>
public abstract class RankService : Component
{
    /// <summary>Null if the publisher has no such service.</summary>
    protected JavaClass? mJavaClass { get; private set; }

    /// <summary>The component on the bridge's object, which receives the service's answers.</summary>
    protected static T FindOnBridge<T>(T? cachedInstance) where T : RankService, new()
    {
        if (cachedInstance.Exists() && cachedInstance.Name == USDKLinker.BridgeName) return cachedInstance;
        if (World.Find(USDKLinker.BridgeName) is { } bridge) return bridge.GetOrAdd<T>();
        DravoLog.Log("你的场景中必须要有一个SDKLinkUI对象");
        return cachedInstance.OrNull() ?? new SceneObject(typeof(T).Name).Add<T>();
    }

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        // Answers are sent to the bridge's object by name, so the service works only there.
        if (Name == USDKLinker.BridgeName) mJavaClass = JavaClass.Find(JavaClass.RankApi);
    }

    /// <summary>Sends a request; the answer calls the method named <paramref name="callbackMethod"/>.</summary>
    protected void SendRequest(
        string method, string callbackMethod, Action<string> onReply, string path, Dictionary<string, string> fields, params object?[] arguments)
    {
        if (mJavaClass != null)
        {
            mJavaClass.Call(method, [.. arguments, callbackMethod]);
            return;
        }
        var isSent = TryQueryTestServer(path, fields, onReply);
        if (!isSent) onReply("");
    }

    /// <summary>Queries a test server in developer mode. Returns false otherwise.</summary>
    protected bool TryQueryTestServer(string path, Dictionary<string, string> fields, Action<string> onReply)
    {
        if (!UTervolk.InEditor || UServerTest.Instance is not { } server) return false;
        StartRoutine(server.getFromServer(path, fields, onReply));
        return true;
    }
}
