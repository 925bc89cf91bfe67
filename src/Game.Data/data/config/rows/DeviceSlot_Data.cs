namespace Game.Data;

/// <summary>A device slot at one level.</summary>
public sealed class DeviceSlot_Data
{
    public int id;
    public string name = "";
    public int level;
    public float mainAttrAddPercent;
    public float successRate;
}
