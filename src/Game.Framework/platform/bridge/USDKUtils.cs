namespace Game.Framework;

/// <summary>The game's only access to the publisher's services. Without a bridge in the scene, every call returns its fallback.</summary>
public static partial class USDKUtils
{
    /// <summary>The app store of this build.</summary>
    public static UGameChannel curChannel { get; set; }

    static USDKUtils() => World.AfterReset += () => curChannel = UGameChannel.默认;

    private static UTervolk? Bridge => UTervolk.Instance;

    public static void LogOnTestChannel(string logStr)
    {
        if (UTervolk.InEditor) DravoLog.Log(logStr);
    }

    public static void ShowTipsOnTestChannel(string tips)
    {
        if (UTervolk.InEditor || UChannelID.IsTestChannel) Tip.Show(tips);
    }
}
