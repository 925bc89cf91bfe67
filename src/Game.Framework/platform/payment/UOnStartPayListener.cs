namespace Game.Framework;

/// <summary>Can intercept charges. If a method returns true, the listener takes over and answers through the callback.</summary>
public interface UOnStartPayListener
{
    /// <summary>The callback tells whether to continue, and whether the player already got the goods.</summary>
    bool OnStart(int chargeId, Action<bool, bool> callback);

    /// <summary>Asks for an additional confirmation before the payment.</summary>
    bool OnShowGift(int chargeId, string title, string message, Action<bool> callback);

    /// <summary>Called when the operator cancelled a payment, to offer something cheaper.</summary>
    void ShowLittleChargeGift();
}
