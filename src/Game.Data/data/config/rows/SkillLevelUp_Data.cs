namespace Game.Data;

/// <summary>The price of levelling up a skill.</summary>
public sealed class SkillLevelUp_Data
{
    public int id;
    public string name = "";
    public int level;
    public int levelLimit;
    public int costCoin;
    public int costStarDust;
    public int costDiamond;
}
