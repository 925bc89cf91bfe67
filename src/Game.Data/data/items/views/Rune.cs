namespace Game.Data;

/// <summary>A stack of runes: one kind at one level (<paramref name="index"/>). Its slot is -1 when it lies in none.</summary>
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
    public int num => DataManager.Instance.GetRuneNum(runeId, index);

    public int runeattrType => Shown.attrType;
    public string runeAttrName => Shown.name;
    public int runeAttrValue => Shown.attrvalue;
    public float runeAttrValues => Shown.attrvalues;
    public string runeDescri => Shown.describe;
    public int kindType => Shown.kindType;
    public int runePowerConst => Shown.runePowerConst;

    private Rune_Data Row => ConfigData.GetRuneData(runeId, index);
    private Property_Data Shown => ConfigData.Instance.propertyConfigData[runeAttrId][index];
}
