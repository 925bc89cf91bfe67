namespace Game.Data;

/// <summary>A stack of runes: one kind at one level (<paramref name="index"/>). Its slot is -1 if it isn't equipped.</summary>
public sealed class Rune(int runeId, int index, int runeSlot)
{
    public int runeId = runeId;
    public int index = index;
    public int runeSlot = runeSlot;

    public int level => Row.level;
    public int stars => Row.stars;
    public string runeName => Row.name;
    public int runeAttrId => Row.attrId;
    public int maxlevel => stars > 4 ? 5 : 10;
    public int num => RuneStacks.Count(runeId, index);

    public int runeattrType => AttributeRow.attrType;
    public string runeAttrName => AttributeRow.name;
    public int runeAttrValue => AttributeRow.attrvalue;
    public float runeAttrValues => AttributeRow.attrvalues;
    public string runeDescri => AttributeRow.describe;
    public int kindType => AttributeRow.kindType;
    public int runePowerConst => AttributeRow.runePowerConst;

    private Rune_Data Row => ConfigData.GetRuneData(runeId, index);
    private Property_Data AttributeRow => ConfigData.Instance.propertyConfigData[runeAttrId][index];
}
