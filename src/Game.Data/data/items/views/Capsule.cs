namespace Game.Data;

/// <summary>An owned capsule. <paramref name="pos"/> is its slot, or -1 if it isn't equipped.</summary>
public sealed class Capsule(int id, int index, int pos) : IHeroGear
{
    public int id = id;
    public int index = index;
    public int pos = pos;

    public int level => UDataSupport.Instance.GetCapsuleLevel(id, index);
    public int star => Row(level).stars;
    /// <summary>What the next level costs; empty at the last one.</summary>
    public List<RewardAttr> upgardeMaterial => Materials.Parse(Row(level).levelup);
    public List<RewardAttr> synthesisMaterial => Materials.Parse(Row(1).synthesis);

    int IHeroGear.ItemId => id;
    int IHeroGear.Index => index;
    int IHeroGear.Slot { get => pos; set => pos = value; }

    private CapsuleData Row(int atLevel) => ConfigData.Instance.capsuleConfidData[id][atLevel];
}

/// <summary>The skill that a set of linked capsules grants.</summary>
public sealed class CapsuleLinkSkill(int id, int level)
{
    public int id = id;
    public int level = level;

    public string icon => Row(1).icon;
    public string name => Row(1).name;
    public string describe => Row(level).describe;
    /// <summary>The capsules that form the link.</summary>
    public List<int> linkId => Row(1).linkId.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList();

    private CapsuleLinkSkill_Data Row(int atLevel) => ConfigData.Instance.capsuleLinkSkillConfigData[id][atLevel];
}
