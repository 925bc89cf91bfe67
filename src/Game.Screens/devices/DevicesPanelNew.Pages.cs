namespace Game.Screens;

/// <summary>The four pages of the screen: overview, devices, slots and runes.</summary>
public sealed partial class DevicesPanelNew
{
    public SceneObject obj_deviceInfoPanel;
    public SceneObject obj_devicesPanel;
    public SceneObject obj_devicesUpPanel;
    public SceneObject obj_runepanel;
    /// <summary>The highlighted version of each tab.</summary>
    public SceneObject infoBtn;
    public SceneObject deviceBtns;
    public SceneObject deviceUpPanelBtn;
    public SceneObject runePanelBtn;
    public SceneObject obj_devicesPanelRedPoint;
    public SceneObject obj_devicesUpPanelRedPoint;
    public SceneObject obj_lvUpBtnRedPoint;
    public SceneObject obj_runePanelRedPoint;
    public SceneObject obj_lockRune;
    /// <summary>The slots of the overview.</summary>
    public DeviceItemNew[] deviceInfoItems = [];
    public DeviceInfoNew deviceInfoNew;
    public RunePanle runepanel;

    /// <summary>The colors of one to five stars.</summary>
    public Color color_white = Palette.OfStars(1);
    public Color color_green = Palette.OfStars(2);
    public Color color_blue = Palette.OfStars(3);
    public Color color_purple = Palette.OfStars(4);
    public Color color_orange = Palette.OfStars(5);

    public void OnClickToDeviceInfoPanel()
    {
        ShowPage(obj_deviceInfoPanel, infoBtn);
        RefreshInfo();
    }

    public void OnClickToDevicesPanel()
    {
        ShowPage(obj_devicesPanel, deviceBtns);
        InitDevices();
    }

    public void OnClickToDevicesUpPanel()
    {
        curSelectEquipIndex = 0;
        ShowPage(obj_devicesUpPanel, deviceUpPanelBtn);
        InitSlots();
    }

    public void OnClickToRunePanel()
    {
        if (obj_lockRune.ActiveSelf)
        {
            Tip.Show("等级低于20级，符文界面未解锁");
            return;
        }
        ShowPage(obj_runepanel, runePanelBtn);
        runepanel.Init();
    }

    public void RefreshInfo()
    {
        ShowEquipped(deviceInfoItems);
        deviceInfoNew.Init(devicesItemId);
    }

    public void CheckRedPoint()
    {
        obj_devicesPanelRedPoint.SetActive(Store.IsDevicesCanReplace(playerId));
        var canPowerUp = Store.IsDevicesCanPowerUp(playerId);
        obj_devicesUpPanelRedPoint.SetActive(canPowerUp);
        obj_lvUpBtnRedPoint.SetActive(canPowerUp);
        obj_runePanelRedPoint.SetActive(Store.IsRuneCanRepalce());
    }

    public Color GetColorByStar(int star) => star switch
    {
        2 => color_green,
        3 => color_blue,
        4 => color_purple,
        5 => color_orange,
        _ => color_white,
    };

    /// <summary>Refreshes the page that is open.</summary>
    private void RefreshPage()
    {
        if (obj_devicesPanel.ActiveSelf) InitDevices();
        else if (obj_devicesUpPanel.ActiveSelf) InitSlots();
        else if (obj_runepanel.ActiveSelf) runepanel.Init();
        else RefreshInfo();
        CheckRedPoint();
    }

    private void ShowPage(SceneObject page, SceneObject highlightedTab)
    {
        FinishAttempt();
        SceneObject[] pages = [obj_deviceInfoPanel, obj_devicesPanel, obj_devicesUpPanel, obj_runepanel];
        SceneObject[] highlightedTabs = [infoBtn, deviceBtns, deviceUpPanelBtn, runePanelBtn];
        foreach (var panel in pages) panel.SetActive(panel == page);
        foreach (var tab in highlightedTabs) tab.SetActive(tab == highlightedTab);
        HideDetail();
        FocusSlot(page == obj_devicesUpPanel ? curSelectEquipIndex : null);
    }

    /// <summary>Shows the equipped devices, and marks slots for which there is a better unused one.</summary>
    private void ShowEquipped(DeviceItemNew[] rows)
    {
        pointOneKey.SetActive(CheckOnekey());
        foreach (var row in rows)
        {
            row.Init();
            row.obj_better?.SetActive(listDevice.Exists(device => device.deviceType == row.index));
        }
        foreach (var (slot, device) in devicesItemId) rows[slot].Init(device);
    }
}
