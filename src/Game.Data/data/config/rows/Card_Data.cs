namespace Game.Data;

/// <summary>A card at one level.</summary>
public sealed class Card_Data
{
    public int id;
    public string name = "";
    public int level;
    public int stars;
    public float life;
    public float str;
    public float cri;
    public float agi;
    public float intel;
    public float arm;
    public float light;
    public float dark;
    public float land;
    public float wind;
    public float water;
    public float fire;
    public float exp;
    public float chop;
    public float sword;
    public float heal;
    public float shield;
    public float ancient;
    public float fist;
    public float merit;
    public float armour;
    public float brilliant;
    public float scorching;
    public float spear;
    public float speed;
}
