namespace Game;

/// <summary>A door that stays out of sight while there is no room behind it, or while what it offers can't be paid for.</summary>
public sealed class RoomDoor : Component
{
    /// <summary>The class of the screen that it opens.</summary>
    public string room = "";
    /// <summary>Nothing is offered there but for money.</summary>
    public bool costsMoney;

    protected override void OnEnabled()
    {
        if (!Unbuilt.Has(room) || costsMoney && !USDKUtils.UPay.CanCharge) Object.Hide();
    }
}
