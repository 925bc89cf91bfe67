namespace Game.Data;

public sealed partial class DataManager
{
    /// <summary>The capsule that is selected for an upgrade.</summary>
    public Capsule? upgradeCapsule;
}
