namespace Game.Data;

/// <summary>A monster at one level.</summary>
public sealed class Monster_Data
{
    public int id;
    public string name = "";
    public int level;
    public int shieldValue;
    public int dropAmount;
    public int life;
    public int str;
    public float cri;
    public float agi;
    public float arm;
    public float light;
    public float dark;
    public float wind;
    public float water;
    public float fire;
    public float land;
    public float magicVal;
}
