namespace Game.Screens;

/// <summary>The header of a device's details.</summary>
public sealed class DeviceInfo : Component
{
    private const string TooHighLevelTag = "<color=#FF0000FF>";
    private const string BonusTag = "<color=#00FF0CFF>+";

    public Image img_icon;
    public Image? img_kuang;
    public Text txt_deviceName;
    public Text txt_lv;
    public Text txt_mainAttr;

    public void Show(Device device, UDataItem deviceItem, Device_Data deviceData)
    {
        ImageUtil.SetSprite(img_icon, deviceItem.icon);
        var screen = DevicesPanelNew.Instance!;
        if (img_kuang != null) ImageUtil.SetSprite(img_kuang, screen.deviceStoreItemKuang[device.stars - 1]);
        txt_deviceName.text = deviceItem.name;
        txt_deviceName.color = screen.GetColorByStar(device.stars);
        var level = Language.Label(Language.Of("需求等级:"), Texts.Of(device.level));
        txt_lv.text = PlayerExperience.Level < device.level ? $"{TooHighLevelTag}{level}</color>" : level;
        var attrName = Language.Of(((DerectAttrEnum)deviceData.mainAttrType).ToString()) + ":";
        var mainAttr = Language.Label(attrName, Texts.Of(deviceData.mainAttrValue));
        txt_mainAttr.text = $"{mainAttr}{BonusTag}{Texts.Of(SlotBonus(device, deviceData))}</color>";
    }

    /// <summary>Returns what the slot adds to the main attribute, with two decimals.</summary>
    private static float SlotBonus(Device device, Device_Data data)
    {
        var slot = DataManager.Instance.GetDevicePosId(device.deviceType);
        var bonusRatio = ConfigData.Instance.deviceSlotData[slot][UDataSupport.Instance.GetItemLevel(slot)].mainAttrAddPercent;
        return MathF.Round(data.mainAttrValue * bonusRatio * 10, 1) / 10;
    }
}
