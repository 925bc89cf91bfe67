namespace Game.Data;

/// <summary>A rune effect by the total level of the runes that have it.</summary>
public sealed class RuneBuff_Data
{
    public int id;
    public string name = "";
    public int level;
    public float trrigerRate;
    public float duration;
    public float interval;
    public float damagePercent;
    public float perTimeCoefficient;
    public float perTimeBase;
    public float slowDownPercent;
    public float physicsAddition;
    public float elementAddition;
    public float blastCoefficient;
    public float blastBase;
    public float damageIncrese;
    public float hurtIncrese;
    public float bloodVol;
}
