namespace Game.Screens;

/// <summary>Hides what only concerns players who can pay, such as a button that leads to offers, where no money can be charged.</summary>
public sealed class HideWithoutPayments : Component
{
    protected override void OnEnabled()
    {
        if (!USDKUtils.UPay.CanCharge) Object.Hide();
    }
}
