namespace Game.Data;

/// <summary>
/// A rune at one level. The fields from comp to resop mark effects: if one is above 0, the rune adds its level to that effect.
/// </summary>
public sealed class Rune_Data
{
    public int id;
    public string name = "";
    public int level;
    public int stars;
    public int index;
    public int attrId;
    public int str;
    public int intel;
    public int agi;
    public int life;
    public int arm;
    public float strp;
    public float intelp;
    public float agip;
    public float lifep;
    public float resp;
    public float sunap;
    public int cri;
    public int bur;
    public int dod;
    public float rebp;
    public float comp;
    public float icep;
    public float ligp;
    public float burp;
    public float frop;
    public float thup;
    public float toxp;
    public float conp;
    public float furp;
    public float warp;
    public float resop;
}
