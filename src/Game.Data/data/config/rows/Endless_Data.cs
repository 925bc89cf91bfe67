namespace Game.Data;

/// <summary>A floor of the endless tower.</summary>
public sealed class Endless_Data
{
    public int id;
    public int level;
    public int levelFight;
    public string name = "";
    public string bossImg = "";
}
