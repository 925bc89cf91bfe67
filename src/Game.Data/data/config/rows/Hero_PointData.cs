namespace Game.Data;

/// <summary>The attribute points of a rank at a point level. Keyed by rank, then level.</summary>
public sealed class Hero_PointData
{
    public int id;
    public int stars;
    public int level;
    public int life;
    public int str;
    public float cri;
    public float agi;
    public float intel;
    public float arm;
}
