namespace Game.Data;

/// <summary>Equipment as the screens show it.</summary>
public sealed class Equip_Data
{
    public int id;
    public string name = "";
    public int level;
    public int stars;
    public int lifeAdd;
    public int strAdd;
    public float moveSpeedAdd;
    public float criAdd;
    public float agiAdd;
    public float intelAdd;
    public float armAdd;
    public int levelLimit;
}
