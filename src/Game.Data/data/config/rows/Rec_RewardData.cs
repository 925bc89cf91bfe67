namespace Game.Data;

/// <summary>The rewards of a resource level, with the kills that the higher ones need.</summary>
public sealed class Rec_RewardData
{
    public int type;
    public int level;
    public int nomal;
    public int hard;
    public string awards = "";
}
