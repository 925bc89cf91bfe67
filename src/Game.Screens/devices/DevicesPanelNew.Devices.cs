namespace Game.Screens;

/// <summary>The page with the equipped and the unused devices, and the actions for many devices at once.</summary>
public sealed partial class DevicesPanelNew
{
    /// <summary>The first option for melting takes devices with fewer stars than this; each further option takes one star more.</summary>
    private const int MinSparedStars = 3;

    /// <summary>The equipped devices, by slot.</summary>
    public DeviceItemNew[] deviceItems = [];
    public DeviceStoreItem deviceStoreItem;
    public Transform tf_itemParent;
    public ScrollView storeScroll;
    public SceneObject obj_noDevice;
    /// <summary>The frames of one to five stars.</summary>
    public string[] deviceStoreItemKuang = [];
    /// <summary>The red point on the button that equips the best devices.</summary>
    public SceneObject pointOneKey;
    public Transform tf_detailInfo;
    /// <summary>Shown while the details of no unused device are open.</summary>
    public SceneObject obj_noDetail;
    public DeviceDetailInfo usedDeviceDetailInfo;
    public DeviceDetailInfo unUsedDeviceDetailInfo;
    public DeviceWashPanel deviceWashPanel;
    public DeviceWashCompletePanel deviceWashCompletePanel;
    public SceneObject obj_fenJiePanel;
    public Toggle[] tgl_fenJie = [];
    public Text txt_fenJie;
    public SceneObject HeChengPanel;
    public ComposePanel composePanel;
    /// <summary>The material and the product in the window for combining metals.</summary>
    public ComposeItem[] Items = [];

    /// <summary>False while a wash runs.</summary>
    public bool canClose { get; set; } = true;
    public List<DeviceStoreItem> deviceStoreItemLst { get; } = [];
    /// <summary>The devices that the one-key button would equip.</summary>
    public List<Device> listDevice { get; private set; } = [];
    public int curTglIndex { get; private set; }

    public void RefreshDevices() => ShowEquipped(deviceItems);

    public void RefreshDeviceStore()
    {
        var unused = Profile.GetUnusedDevices(playerId);
        deviceStoreItemLst.Fill(deviceStoreItem, tf_itemParent, unused, static (row, device) => row.SetDevice(device));
        obj_noDevice.SetActive(unused.Count == 0);
        CheckRedPoint();
    }

    public void HideAllDeviceItemKuang()
    {
        foreach (var row in deviceItems) row.obj_kuang.Hide();
    }

    public void HideAllDeviceStoreItemKuang()
    {
        foreach (var row in deviceStoreItemLst) row.Unmark();
    }

    /// <summary>Whether there are better unused devices. Puts them into <see cref="listDevice"/>.</summary>
    public bool CheckOnekey()
    {
        listDevice = BetterDevices.Of(Profile);
        return listDevice.Count > 0;
    }

    public void OnClickToOneKeyEquip()
    {
        if (!CheckOnekey())
        {
            Tip.Show("已达最佳装备!");
            return;
        }
        foreach (var device in listDevice) devicesItemId[device.deviceType] = device;
        Profile.SaveDevices();
        RefreshAfterChange();
    }

    public void OnClickToOneKeyUse()
    {
        obj_fenJiePanel.Show();
        tgl_fenJie[0].IsOn = true;
        OnToggleChange(0);
    }

    public void OnToggleChange(int index)
    {
        if (!tgl_fenJie[index].IsOn) return;
        curTglIndex = index;
        var salvaged = DevicesToSalvage();
        var betterCount = BetterDevices.Of(Profile).Count(
            better => salvaged.Exists(device => (device.deviceId, device.index) == (better.deviceId, better.index)));
        var warning = betterCount == 0 ? "" : $"\n<color=#FF5364>{Language.Of("其中{0}件值得换上", Texts.Of(betterCount))}</color>";
        txt_fenJie.text = Language.Of("{0}件装备会被分解", Texts.Of(salvaged.Count)) + warning;
    }

    public void OnClickToFenJie()
    {
        if (!obj_fenJiePanel.ActiveSelf) return;
        obj_fenJiePanel.Hide();
        Salvage(DevicesToSalvage());
    }

    /// <summary>Melts devices down and shows the materials.</summary>
    public void Salvage(IEnumerable<Device> devices)
    {
        var materials = DeviceSalvage.Salvage(Profile, devices);
        HideDetail();
        RefreshDevices();
        RefreshDeviceStore();
        if (materials.Count > 0) GetNewPanel.Show(materials, null);
    }

    /// <summary>Refreshes the screen after a change of equipment, and closes the details, which are out of date.</summary>
    public void RefreshAfterChange()
    {
        HideDetail();
        RefreshDevices();
        RefreshDeviceStore();
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
    }

    /// <summary>Shows the details of the equipped device, and below them those of an unused one that could replace it.</summary>
    public void ShowDetail(Device? equipped, Device? unused)
    {
        HideDetail();
        tf_detailInfo.Object.Show();
        usedDeviceDetailInfo.Object.SetActive(equipped != null);
        unUsedDeviceDetailInfo.Object.SetActive(unused != null);
        obj_noDetail.SetActive(unused == null);
        if (unused != null) unUsedDeviceDetailInfo.ShowDetailInfo(unused, showWashBtn: false);
        if (equipped == null) return;
        deviceItems[equipped.deviceType].obj_kuang.Show();
        usedDeviceDetailInfo.ShowDetailInfo(equipped, unused != null && unused.level <= equipped.level);
    }

    public void HideDetail()
    {
        tf_detailInfo.Object.Hide();
        obj_noDetail.Show();
        HideAllDeviceItemKuang();
        HideAllDeviceStoreItemKuang();
    }

    private List<Device> DevicesToSalvage() => Profile.GetUnusedDevices(playerId).FindAll(device => device.stars < curTglIndex + MinSparedStars);

    private void InitDevices()
    {
        RefreshDeviceStore();
        RefreshDevices();
        foreach (var row in deviceItems) row.CheckRedPoint();
        deviceWashPanel.Resume();
        if (Profile.guideHeroUpLv == HeroTutorial.SelectDevice) GuideToBetterDevice();
    }

    /// <summary>Points at a better device. The lesson counts as done when there is none to equip.</summary>
    private void GuideToBetterDevice()
    {
        var index = deviceStoreItemLst.FindIndex(row => row.Object.ActiveSelf && row.IsBetter);
        if (index < 0)
        {
            Profile.guideHeroUpLv = HeroTutorial.Done;
            return;
        }
        storeScroll.HorizontalPosition = index / (float)deviceStoreItemLst.Count;
        guideDeviceWash.tf_guideTarget = deviceStoreItemLst[index].Transform;
        Hint.Show(guideDeviceWash, () => Profile.guideHeroUpLv = HeroTutorial.EquipDevice);
    }
}
