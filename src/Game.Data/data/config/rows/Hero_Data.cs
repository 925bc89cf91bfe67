namespace Game.Data;

/// <summary>A hero of one rank at one player level.</summary>
public sealed class Hero_Data
{
    public int id;
    public string name = "";
    public int level;
    public int stars;
    public int life;
    public int str;
    public float cri;
    public float agi;
    public float intel;
    public float arm;
    public float light;
    public float dark;
    public float wind;
    public float water;
    public float fire;
    public float land;
    public float lifeAddRate;
    public float strAddRate;
    public float criAddRate;
    public float agiAddRate;
    public float intelAddRate;
    public float armAddRate;
    public int levelLimit;
    public float magicVal;
}
