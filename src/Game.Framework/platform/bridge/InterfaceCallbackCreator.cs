namespace Game.Framework;

/// <summary>Another way to an answer object.</summary>
public static class InterfaceCallbackCreator
{
    public static string createCallback(string tag, Action<string>? callback) => UTools_StringCallback.newInstance(tag, callback);
}
