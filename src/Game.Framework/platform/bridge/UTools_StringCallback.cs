namespace Game.Framework;

/// <summary>Waits on its own object for one answer of the publisher's class.</summary>
public class UTools_StringCallback : Component
{
    public Action<string>? callback { get; set; }
    /// <summary>Destroys the object after its answer.</summary>
    public bool autoDestroy = true;

    /// <summary>Creates the waiting object, and returns its name for the request; empty without a callback.</summary>
    public static string newInstance(string tag, Action<string>? callback)
    {
        if (callback == null) return "";
        var receiver = CreateUniqueObject(tag + "_Result_Callback_").Add<UTools_StringCallback>();
        receiver.callback = callback;
        return receiver.Name;
    }

    /// <summary>Creates an object with the current time in its name, increased until the name is unique.</summary>
    internal static SceneObject CreateUniqueObject(string tag)
    {
        var ticks = Time.Clock.Now.Ticks;
        while (World.Find(tag + Texts.Of(ticks)) != null) ticks++;
        var uniqueObject = new SceneObject(tag + Texts.Of(ticks));
        uniqueObject.SurviveSceneLoads();
        return uniqueObject;
    }

    public void OnResult(string data)
    {
        callback?.Invoke(data);
        if (!autoDestroy) return;
        if (Name.Contains(USDKLinker.BridgeName)) SceneObject.Destroy(this);
        else Object.Destroy();
    }

    protected override void OnCreated() => Object.SurviveSceneLoads();
}
