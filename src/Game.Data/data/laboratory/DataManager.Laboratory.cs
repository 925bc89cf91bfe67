namespace Game.Data;

/// <summary>The trials of the laboratory run while the player does something else.</summary>
public sealed partial class DataManager
{
    /// <summary>Minutes that a trial takes, by difficulty.</summary>
    public float[] timeDifficult = [];
}
