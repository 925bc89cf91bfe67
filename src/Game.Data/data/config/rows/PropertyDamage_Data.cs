namespace Game.Data;

/// <summary>What an ordinary attack does to its victim beside the damage, by kind of debuff and level.</summary>
public sealed class PropertyDamage_Data
{
    public int id;
    public string name = "";
    public int level;
    public float triggerRate;
    public float duration;
    public float interval;
    public float perTimeCoefficient;
    public float perTimeBase;
    public float slowDownPercent;
    public float physicsAddition;
    public float elementAddition;
    public float blastCoefficient;
    public float blastBase;
}
