namespace Game.Framework;

/// <summary>Waits on an object of its own for one answer of the publisher's class.</summary>
public class UTools_StringCallback : Component
{
    private const string BridgeName = "SDKLinkUI";

    public Action<string>? callback { get; set; }
    /// <summary>Gone after its answer.</summary>
    public bool autoDestroy = true;

    /// <summary>The name to hand over with the request; empty when nobody waits.</summary>
    public static string newInstance(string tag, Action<string>? callback)
    {
        if (callback == null) return "";
        var waiting = Place(tag + "_Result_Callback_").Add<UTools_StringCallback>();
        waiting.callback = callback;
        return waiting.Name;
    }

    /// <summary>A new object with the moment in its name, later by as little as it takes to be the only one.</summary>
    internal static SceneObject Place(string tag)
    {
        var ticks = Time.Clock.Now.Ticks;
        while (World.Find(tag + Texts.Of(ticks)) != null) ticks++;
        var place = new SceneObject(tag + Texts.Of(ticks));
        place.SurviveSceneLoads();
        return place;
    }

    public void OnResult(string data)
    {
        callback?.Invoke(data);
        if (!autoDestroy) return;
        if (Name.Contains(BridgeName)) SceneObject.Destroy(this);
        else Object.Destroy();
    }

    protected override void OnCreated() => Object.SurviveSceneLoads();
}
