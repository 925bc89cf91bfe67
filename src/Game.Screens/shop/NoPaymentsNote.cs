namespace Game.Screens;

/// <summary>A note that no money can be charged here. It is hidden where that is possible.</summary>
public sealed class NoPaymentsNote : Component
{
    protected override void OnEnabled()
    {
        if (USDKUtils.UPay.CanCharge) Object.Hide();
    }
}
