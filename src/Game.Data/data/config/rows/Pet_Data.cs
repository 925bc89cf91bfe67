namespace Game.Data;

/// <summary>A pet skill at one level.</summary>
public sealed class Pet_Data
{
    public int level;
    public int skillId;
    public float addCoefficient;
    public int addConstant;
}
