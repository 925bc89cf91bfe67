namespace Game.Data;

/// <summary>Rewards by id and level.</summary>
public sealed class Rewards_Data
{
    public int id;
    public string name = "";
    public int level;
    public string rewards = "";
}
