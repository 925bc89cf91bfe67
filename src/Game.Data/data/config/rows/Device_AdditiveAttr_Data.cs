namespace Game.Data;

/// <summary>The range from which an extra attribute of a device is drawn; attrMax is exclusive.</summary>
public sealed class Device_AdditiveAttr_Data
{
    public int level;
    public int stars;
    public int attrType;
    public int attrMin;
    public int attrMax;
    public float weight;
}
