namespace Game.Data;

/// <summary>An owned device.</summary>
public sealed class Device(int deviceId, int index)
{
    private List<DeviceAdditiveAttrInfo>? additive;

    public int deviceId = deviceId;
    public int index = index;

    public int level => Row.level;
    public int stars => Row.stars;
    /// <summary>The slot that it fits, 0 to 5.</summary>
    public int deviceType => Row.deviceType;

    /// <summary>The extra attributes as they were when first asked for; a new roll needs a new view.</summary>
    public List<DeviceAdditiveAttrInfo> DeviceAdditiveAttrInfoLst
        => additive ??= DataManager.Instance.GetDeviceAdditiveAttrData(deviceId, index);

    /// <summary>Always new: what is set is not kept.</summary>
    public bool isNewDeivice
    {
        get => true;
        set { _ = value; }
    }

    private Device_Data Row => ConfigData.Instance.deviceConfigData[deviceId];
}
