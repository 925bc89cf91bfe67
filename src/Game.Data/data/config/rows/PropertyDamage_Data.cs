namespace Game.Data;

/// <summary>A debuff that ordinary attacks can inflict besides their damage, by kind and level.</summary>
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
