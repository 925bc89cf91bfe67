namespace Game.Framework;

/// <summary>Logs in through a page of the publisher.</summary>
public sealed class UPPSSDKInstance : USDKInstance
{
    public override void Login()
    {
        if (mJavaClass == null) return;
        Log.Info("statisticalStr: ");
        UTervolk.Instance?.OpenWebPage("", "role");
    }
}
