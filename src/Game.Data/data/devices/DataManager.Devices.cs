namespace Game.Data;

/// <summary>The equipped devices. All heroes share them, so the hero ids that are passed here make no difference.</summary>
public sealed partial class DataManager
{
    private const int FirstDeviceSlot = (int)ItemIdEnum.头冠槽;

    /// <summary>How likely each extra attribute is, in the order of <see cref="DerectAttrEnum"/>.</summary>
    public float[] devicesAdditiveAttrWeight = [1, 1, 1, 1, 1, 1, 1];

    /// <summary>The equipped devices by slot, 0 to 5. Call <see cref="SaveDevices"/> after a change.</summary>
    public OrderedDictionary<int, Device> devices = [];
    private string unknownDevices = "";

    public void LoadDevices()
    {
        devices.Clear();
        var text = SaveText.RemoveUnknown(
            UPlayerUtils.GetString("devicesLst", ""), (_, id) => ConfigData.Instance.deviceConfigData.ContainsKey(id), out unknownDevices);
        var savedDevices = SaveText.ParseList(text, 3, numbers => (numbers[0], new Device(numbers[1], numbers[2])));
        foreach (var (slot, device) in savedDevices) devices[slot] = device;
    }

    public void SaveDevices()
        => UPlayerUtils.Save("devicesLst", SaveText.OfList(devices, slot => $"{slot.Key}_{slot.Value.deviceId}_{slot.Value.index}") + unknownDevices);

    public OrderedDictionary<int, Device> GetDevices(int playerId) => devices;

    /// <summary>The six kinds of equipment.</summary>
    public List<int> GetEquipsItemId(int playerId) => Enumerable.Range((int)ItemIdEnum.头冠, 6).ToList();

    /// <summary>The item whose level is the level of a slot.</summary>
    public int GetDevicePosId(int index) => index is >= 0 and <= 5 ? FirstDeviceSlot + index : FirstDeviceSlot;
    public int GetRunePosId(int index) => GetDevicePosId(index);
}
