namespace Game.Screens;

/// <summary>The page where slots are upgraded. A slot keeps its level when the device in it changes.</summary>
public sealed partial class DevicesPanelNew
{
    private const float BarSeconds = 0.5f;

    private static readonly string[] SlotNames = ["头部装备槽", "胸部装备槽", "腿部装备槽", "披风装备槽", "武器装备槽", "饰品装备槽"];

    /// <summary>The slots of this page.</summary>
    public DeviceItemNew[] EquipItems = [];
    public Image ChooseEquipSlot;
    public Text ChooseEquipSlotName;
    /// <summary>The device in the selected slot.</summary>
    public Image chooseEquip;
    public Image chooseEquipKuang;
    public Text txt_chooseEquipName;
    public Text txt_curDevicePosLv;
    public Text txt_nextDevicePosLv;
    public Text txt_curDevicePosAddPercent;
    public Text txt_nextDevicePosAddPercent;
    public Text txt_curEquipMainAttr;
    public Text txt_nextEquipMainAttr;
    public SceneObject obj_nextLvInfo;
    public SceneObject JianTou1;
    public SceneObject JianTou2;
    /// <summary>Shows the chance of success and the blessing.</summary>
    public SceneObject UpInfo;
    public SceneObject obj_needItems;
    public ShowItemIconAndNum[] needItems = [];
    public BtnCostShow upPowerCost;
    public SceneObject obj_upPowerBtn;
    public SceneObject obj_deviceMaxLv;
    public Text txt_zhuFuValue;
    public Text txt_zhuFuNum;
    public Slider ZhuFu;
    public Text txt_successRate;
    /// <summary>Shows the chance of success as a ring.</summary>
    public Slider gauge;

    public int curSelectEquipIndex { get; private set; }
    public int curDevicePosId { get; private set; }
    public int curLevel { get; private set; }
    public UPayItem? payItem { get; private set; }

    public void RefreshDeviceUp()
    {
        foreach (var row in EquipItems) row.InitInfo();
        foreach (var (slot, device) in devicesItemId) EquipItems[slot].InitInfo(device);
        foreach (var row in EquipItems) row.RefreshPowerLv();
    }

    public void HideAllEquipItemKuang()
    {
        foreach (var row in EquipItems) row.obj_kuang.Hide();
    }

    public void ChangeMainName(int slot)
    {
        if (slot >= 0 && slot < SlotNames.Length) ChooseEquipSlotName.text = SlotNames[slot];
    }

    public void SelectSlot(DeviceItemNew row)
    {
        FinishAttempt();
        HideAllEquipItemKuang();
        row.obj_kuang.Show();
        curSelectEquipIndex = row.index;
        ShowPowerUpDeviceDetailInfoNew();
        ChooseEquipSlot.sprite = row.deviceIcon.sprite;
        ChangeMainName(row.index);
        FocusSlot(row.index);
    }

    public void ShowPowerUpDeviceDetailInfoNew()
    {
        curDevicePosId = Profile.GetDevicePosId(curSelectEquipIndex);
        curLevel = Store.GetItemLevel(curDevicePosId);
        payItem = USDKUtils.UPay.GetPayConfigItem(curDevicePosId, curLevel + 1, UDealPayReason.升级, forceMath: false);
        var rows = ConfigData.Instance.deviceSlotData[curDevicePosId];
        var hasNext = curLevel < UDataManager.GetValueById<UDataItem>(curDevicePosId)!.levelLimit;
        var current = rows[curLevel];
        var next = hasNext ? rows[curLevel + 1] : null;
        var device = devicesItemId.GetValueOrDefault(curSelectEquipIndex);
        ShowSlotDevice(device);
        ShowPrice();
        obj_deviceMaxLv.SetActive(!hasNext);
        foreach (var part in (SceneObject[])[obj_upPowerBtn, obj_nextLvInfo, JianTou1, JianTou2, UpInfo]) part.SetActive(hasNext);
        txt_curDevicePosLv.text = Language.Of("强化等级{0}", Texts.Of(curLevel));
        txt_curDevicePosAddPercent.text = FormatPercent(current);
        txt_curEquipMainAttr.text = FormatMainAttr(device, current, isNext: false);
        txt_nextDevicePosLv.text = hasNext ? Texts.Of(curLevel + 1) : "";
        txt_nextDevicePosAddPercent.text = next == null ? "" : FormatPercent(next);
        txt_nextEquipMainAttr.text = next == null ? "" : FormatMainAttr(device, next, isNext: true);
        ShowBlessing(hasNext);
        CheckRedPoint();
        foreach (var row in EquipItems) row.CheckRedPoint();
    }

    public void ItemUpgradeEventCall(object? sender, UGameEvent evt)
    {
        if (isAttempting) return;
        foreach (var row in EquipItems) row.RefreshPowerLv();
    }

    public void ItemChangeEventCall(object? sender, UGameEvent evt)
    {
        if (obj_devicesUpPanel.ActiveSelf && !isAttempting) ShowPowerUpDeviceDetailInfoNew();
    }

    private void InitSlots()
    {
        RefreshDeviceUp();
        SelectSlot(EquipItems[curSelectEquipIndex]);
        if (Profile.guideHeroUpLv == HeroTutorial.OpenSlots && Profile.savePassChapterI == HeroTutorial.SlotStage) GuideToFirstStep();
    }

    private void ShowSlotDevice(Device? device)
    {
        chooseEquip.Object.SetActive(device != null);
        chooseEquipKuang.Object.SetActive(device != null);
        txt_chooseEquipName.text = "";
        if (device == null) return;
        var row = UDataManager.GetValueById<UDataItem>(device.deviceId);
        ImageUtil.SetSprite(chooseEquip, row?.icon ?? "");
        ImageUtil.SetSprite(chooseEquipKuang, deviceStoreItemKuang[device.stars - 1]);
        txt_chooseEquipName.text = row?.name ?? "";
        txt_chooseEquipName.color = GetColorByStar(device.stars);
    }

    private void ShowPrice()
    {
        List<UInternalItem> materials = payItem?.priceInFragments?.FindAll(part => !UConstants.IsCurrency(part.itemId)) ?? [];
        obj_needItems.SetActive(materials.Count > 0);
        if (payItem != null)
        {
            upPowerCost.RefreshCost(payItem, needShowCurFragmentNum: false);
            NextButton.Highlight(obj_upPowerBtn, MissingMaterial.Of(Blessing.CostsOf(payItem)) == null);
        }
        needItems.Show(materials, static (icon, material) => icon.Init(material.itemId, material.Count, showsOwnedCount: true));
    }

    private void ShowBlessing(bool hasNext)
    {
        txt_zhuFuValue.text = "祝福值:";
        txt_zhuFuNum.text = $"{Texts.Of(Blessing.Points)}/{Texts.Of(Blessing.MaxPoints)}";
        Tween.KillAll(ZhuFu);
        if (!hasNext)
        {
            ZhuFu.Value = gauge.Value = 0;
            txt_successRate.text = "";
            return;
        }
        var chance = Blessing.Chance(curDevicePosId);
        txt_successRate.text = Language.Of("当前强化成功率：{0}%", Texts.Of(chance * 100));
        AnimateBar(ZhuFu, MathF.Min(Blessing.Points / (float)Blessing.MaxPoints, 1));
        AnimateBar(gauge, chance);
    }

    private static void AnimateBar(Slider bar, float target)
    {
        Tween.KillAll(bar);
        Tween.Value(() => bar.Value, value => bar.Value = value, target, BarSeconds, bar).Eased(Ease.InOutQuad).Unscaled();
    }

    private static string FormatPercent(DeviceSlot_Data row) => $"+{Texts.Of(row.mainAttrAddPercent * 100)}%";

    /// <summary>Returns the value at the next level, or the name and the exact value at the current one.</summary>
    private static string FormatMainAttr(Device? device, DeviceSlot_Data row, bool isNext)
    {
        if (device == null) return "";
        var data = ConfigData.Instance.deviceConfigData[device.deviceId];
        var value = data.mainAttrValue + data.mainAttrValue * row.mainAttrAddPercent;
        if (isNext) return Texts.Of(MathF.Round(value * 10) / 10);
        return $"{Language.Of(((DerectAttrEnum)data.mainAttrType).ToString())}+{Texts.Of(value)}";
    }
}
