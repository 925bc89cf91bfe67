namespace Game.Data;

/// <summary>What a laboratory trial yields: "item_min_max,...".</summary>
public sealed class Trial_Data
{
    public int id;
    public int LmrType;
    public int stage;
    public string reward = "";
}
