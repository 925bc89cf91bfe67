namespace Game.Framework;

/// <summary>May step in before a charge. Whoever answers true takes over and answers through the callback.</summary>
public interface UOnStartPayListener
{
    /// <summary>The callback tells whether to go on, and whether the player has got the goods already.</summary>
    bool OnStart(int chargeId, Action<bool, bool> callback);

    /// <summary>Asks the player once more before he pays.</summary>
    bool OnShowGift(int chargeId, string title, string message, Action<bool> callback);

    /// <summary>A payment was cancelled at the operator's: offers something small.</summary>
    void ShowLittleChargeGift();
}
