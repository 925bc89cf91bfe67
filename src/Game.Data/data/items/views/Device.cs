namespace Game.Data;

/// <summary>An owned device.</summary>
public sealed class Device(int deviceId, int index)
{
    private List<DeviceAdditiveAttrInfo>? extraAttributes;

    public int deviceId = deviceId;
    public int index = index;

    public int level => Row.level;
    public int stars => Row.stars;
    /// <summary>The slot that it fits, 0 to 5.</summary>
    public int deviceType => Row.deviceType;

    /// <summary>The extra attributes, cached at the first access. After a new roll, create a new <see cref="Device"/> to see them.</summary>
    public List<DeviceAdditiveAttrInfo> DeviceAdditiveAttrInfoLst
        => extraAttributes ??= DeviceExtras.Of(deviceId, index);

    /// <summary>Always true; setting it does nothing.</summary>
    public bool isNewDeivice
    {
        get => true;
        set { _ = value; }
    }

    private Device_Data Row => ConfigData.Instance.deviceConfigData[deviceId];
}
