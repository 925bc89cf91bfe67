namespace Game.Data;

public static partial class DataManagerExternal
{
    public static List<DeviceAdditiveAttrInfo> GetDeviceAdditiveAttrData(this DataManager instance, int deviceId, int index)
        => DeviceExtras.Of(deviceId, index);
    public static void SetDeviceAdditiveAttrData(this DataManager instance, int deviceId, int index, List<DeviceAdditiveAttrInfo> infoLst)
        => DeviceExtras.Save(deviceId, index, infoLst);
    public static void SetDeviceAdditiveAttrData(this DataManager instance, Device device, List<DeviceAdditiveAttrInfo> infoLst)
        => DeviceExtras.Save(device, infoLst);
    public static void DeleteDeviceAdditiveAttrData(this DataManager instance, int deviceId, int index)
        => DeviceExtras.Delete(deviceId, index);
    public static void AddDeviceAdditiveAttrData(this DataManager instance, int deviceId, int index, Device_AdditiveAttr_Data data)
        => DeviceExtras.Add(deviceId, index, data);
    public static void SetDeviceAdditiveAttr(this DataManager instance, int deviceId, int index)
        => DeviceExtras.Roll(instance, deviceId, index);
    public static int GetDeviceAddtiveStar(this DataManager instance, Device device, DeviceAdditiveAttrInfo info)
        => DeviceExtras.GradeOf(device, info);
    public static int GetDevicePower(this DataManager instance, Device device) => DeviceExtras.Power(device);
    public static int GetDevice_UnityLength(this DataManager instance, Device_Data device) => DeviceExtras.PieceCountOfSet(device);
    public static int GetDeviceUnityNum(this DataManager instance, int playerId, int deviceUnityId)
        => DeviceExtras.EquippedCountOfSet(instance, deviceUnityId);
}
