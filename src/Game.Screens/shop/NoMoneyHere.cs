namespace Game.Screens;

/// <summary>Words that tell once on a page that nothing can be charged here. Where it can, they aren't there.</summary>
public sealed class NoMoneyHere : Component
{
    protected override void OnEnabled()
    {
        if (USDKUtils.UPay.CanCharge) Object.Hide();
    }
}
