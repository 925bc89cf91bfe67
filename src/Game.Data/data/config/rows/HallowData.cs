namespace Game.Data;

/// <summary>A relic node at one level. Only values above 0 count.</summary>
public sealed class HallowData
{
    public int id;
    public string name = "";
    public int level;
    public float life;
    public float str;
    public float agi;
    public float cri;
    public float intel;
    public float arm;
    public float light;
    public float dark;
    public float wind;
    public float fire;
    public float water;
    public float land;
}
