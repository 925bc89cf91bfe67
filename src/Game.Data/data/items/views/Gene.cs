namespace Game.Data;

/// <summary>One step of the gene table.</summary>
public sealed class Gene(int id, int level)
{
    public int id = id;
    public int level = level;

    public DerectAttrEnum attrEnum => (DerectAttrEnum)Row.attrDerenum;
    public int attrValue => Row.attAddValue;
    public float attrPercent => Row.addPercent;
    /// <summary>The materials by hero type.</summary>
    public Dictionary<int, List<RewardAttr>> needLst => Materials.ParseGroups(Row.upgradeNeed);

    private GeneUpData Row => ConfigData.Instance.geneUpConfigData[id][level];
}

/// <summary>A floor of the endless tower.</summary>
public sealed class Endless(int id)
{
    public int id = id;

    public string name => Row.name;
    public int level => Row.level;
    public int levelFight => Row.levelFight;
    public string bossImg => Row.bossImg;

    private Endless_Data Row => ConfigData.Instance.endlessConfigData[id];
}
