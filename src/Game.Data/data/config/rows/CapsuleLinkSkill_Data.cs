namespace Game.Data;

/// <summary>What a capsule link is called and asks for.</summary>
public sealed class CapsuleLinkSkill_Data
{
    public int id;
    public int level;
    public string name = "";
    public string icon = "";
    public string describe = "";
    public string linkId = "";
}
