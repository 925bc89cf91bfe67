namespace Game.Data;

/// <summary>One step of a gene. "upgradeNeed" lists materials by hero class: "group_item_count,...".</summary>
public sealed class GeneUpData
{
    public int id;
    public int level;
    public int attrDerenum;
    public int attAddValue;
    public float addPercent;
    public string upgradeNeed = "";
}
