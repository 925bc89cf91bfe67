namespace Game.Screens;

/// <summary>Hides a button that leads to offers for money where none can be charged.</summary>
public sealed class HideWithoutPayments : Component
{
    protected override void OnEnabled()
    {
        if (!USDKUtils.UPay.CanCharge) Object.Hide();
    }
}
