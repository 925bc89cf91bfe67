namespace Game.Screens;

/// <summary>A slot with the device that is equipped in it.</summary>
public sealed class DeviceItemNew : Component
{
    /// <summary>The slot, 0 to 5.</summary>
    public int index;
    public Text? level;
    public Text? name;
    public Image deviceIcon;
    public Image img_kuang;
    public SceneObject point;
    public SceneObject obj_kuang;
    public Text txt_powerUpLv;
    /// <summary>Shown when there is a better unused device.</summary>
    public SceneObject? obj_better;

    public Device? device { get; private set; }

    private static UDataSupport Store => UDataSupport.Instance;
    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;
    /// <summary>Whether the player can pay for the slot's next level.</summary>
    private bool CanPowerUp
    {
        get
        {
            var nextLevel = Store.GetItemLevel(SlotItemId) + 1;
            return nextLevel < UDataManager.GetValueById<UDataItem>(SlotItemId)?.levelLimit
                && Store.IsCanUp(USDKUtils.UPay.GetPayConfigItem(SlotItemId, nextLevel, UDealPayReason.升级, forceMath: false), isBuyRole: false);
        }
    }

    private int SlotItemId => DataManager.Instance.GetDevicePosId(index);

    /// <summary>Shows an empty slot.</summary>
    public void Init()
    {
        InitInfo();
        if (level != null) level.text = "";
        if (name != null) name.text = "";
        deviceIcon.Object.Hide();
    }

    /// <summary>Shows an empty slot in a row that keeps the name and level of the slot.</summary>
    public void InitInfo()
    {
        device = null;
        foreach (var part in (SceneObject[])[point, obj_kuang, img_kuang.Object]) part.Hide();
        txt_powerUpLv.text = "";
    }

    public void Init(Device device)
    {
        InitInfo(device);
        point.Hide();
        var row = UDataManager.GetValueById<UDataItem>(device.deviceId);
        if (level != null) level.text = Language.Label(Language.Of("等级:"), Texts.Of(device.level));
        if (name != null)
        {
            name.text = row?.name ?? "";
            name.color = device.stars is >= 1 and < 5 ? Screen.GetColorByStar(device.stars) : Screen.color_orange;
        }
        deviceIcon.Object.Show();
        ImageUtil.SetSprite(deviceIcon, row?.icon ?? "");
    }

    public void InitInfo(Device device)
    {
        this.device = device;
        img_kuang.Object.Show();
        ImageUtil.SetSprite(img_kuang, Screen.deviceStoreItemKuang[device.stars - 1]);
        RefreshPowerLv();
    }

    public void RefreshPowerLv()
    {
        var slotLevel = Store.GetItemLevel(SlotItemId);
        txt_powerUpLv.text = slotLevel == 0 ? "" : "+" + Texts.Of(slotLevel);
    }

    public void CheckRedPoint()
    {
        if (Screen.obj_devicesPanel.ActiveSelf) point.Hide();
        if (Screen.obj_devicesUpPanel.ActiveSelf) point.SetActive(CanPowerUp);
    }

    /// <summary>Shows the device's details on the page with the devices. A click in the overview switches to that page first.</summary>
    public void OnClickShowDetailInfo()
    {
        if (!Screen.obj_devicesPanel.ActiveSelf) Screen.OnClickToDevicesPanel();
        if (device != null) Screen.ShowDetail(device, null);
    }

    /// <summary>Selects the slot on the page where slots are upgraded.</summary>
    public void OnClickShowDetailInfoNew() => Screen.SelectSlot(this);
}
