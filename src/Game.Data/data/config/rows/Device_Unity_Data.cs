namespace Game.Data;

/// <summary>A set of devices: bonuses for 2, 4 and 6 pieces.</summary>
public sealed class Device_Unity_Data
{
    public int id;
    public string name = "";
    public int attrType2;
    public float attrValue2;
    public int attrType4;
    public float attrValue4;
    public int attrType6;
    public float attrValue6;
    public int attrLength;

    /// <summary>The bonus for this number of equipped pieces: only the highest tier counts. Kind 0 means no bonus.</summary>
    public (int Kind, float Value) BonusOf(int equippedCount) => equippedCount switch
    {
        >= 6 => (attrType6, attrValue6),
        >= 4 => (attrType4, attrValue4),
        >= 2 => (attrType2, attrValue2),
        _ => default,
    };
}
