namespace Game.Framework;

/// <summary>Its login is a page of the publisher's.</summary>
public sealed class UPPSSDKInstance : USDKInstance
{
    public override void Login()
    {
        if (mJavaClass == null) return;
        Log.Info("statisticalStr: ");
        UTervolk.Instance?.OpenWebPage("", "role");
    }
}
