namespace Game.Screens;

/// <summary>A door to what is offered for money alone: out of sight where none can be charged.</summary>
public sealed class MoneyDoor : Component
{
    protected override void OnEnabled()
    {
        if (!USDKUtils.UPay.CanCharge) Object.Hide();
    }
}
