namespace Game.Data;

/// <summary>The three tiers of a resource level, by kills.</summary>
public sealed class Rec_RewardData
{
    public int type;
    public int level;
    public int nomal;
    public int hard;
    public string awards = "";
}
