namespace Game.Framework;

/// <summary>An alternative way to create a callback object.</summary>
public static class InterfaceCallbackCreator
{
    public static string createCallback(string tag, Action<string>? callback) => UTools_StringCallback.newInstance(tag, callback);
}
