namespace Game.Data;

/// <summary>A capsule at one level. Materials are listed as "item_count,...".</summary>
public sealed class CapsuleData
{
    public int id;
    public int level;
    public string name = "";
    public int stars;
    public int life;
    public int attack;
    public int defense;
    public int dodge;
    public int crit;
    public int burst;
    public float cooldown;
    public string levelup = "";
    public string synthesis = "";
}
