namespace Game.Data;

/// <summary>A skin of a hero. "attr" lists bonuses: "攻击力%_0.02,生命值_500".</summary>
public sealed class Skin_Data
{
    public int id;
    public int SkinIndex;
    public int SkinId;
    public string name = "";
    public string attr = "";
}
