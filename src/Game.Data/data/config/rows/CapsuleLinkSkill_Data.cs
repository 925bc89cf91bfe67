namespace Game.Data;

/// <summary>The name and description of a capsule link, and the capsules that it needs.</summary>
public sealed class CapsuleLinkSkill_Data
{
    public int id;
    public int level;
    public string name = "";
    public string icon = "";
    public string describe = "";
    public string linkId = "";
}
