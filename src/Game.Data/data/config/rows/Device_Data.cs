namespace Game.Data;

/// <summary>A device. "decompose" lists what dismantling yields: "item_min_max,...".</summary>
public sealed class Device_Data
{
    public int id;
    public string name = "";
    public int deviceType;
    public int level;
    public int stars;
    public int mainAttrType;
    public int mainAttrValue;
    public int additiveAttrNum;
    public int bestAttrNum;
    public int unity_id;
    public string decompose = "";
}
