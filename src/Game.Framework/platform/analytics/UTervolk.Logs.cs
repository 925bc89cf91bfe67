namespace Game.Framework;

/// <summary>The kinds of records that the publisher has enabled, and error reports to the publisher.</summary>
public sealed partial class UTervolk
{
    private Action<string>? initLogFlagCallback;

    public void initLogFlag(Action<string> callback)
    {
        initLogFlagCallback = callback;
        if (InEditor) callback("""{"status":1,"data":[1,1,1,1,1,1,1]}""");
    }

    public void onGotInitLog(string text) => initLogFlagCallback?.Invoke(text);

    public void recordErrorLog(string msg) => CallMethod("recordErrorLog", msg);
}
