namespace Game.Data;

public sealed partial class DataManager
{
    /// <summary>The one that the player is about to raise.</summary>
    public Capsule? upgradeCapsule;
}
