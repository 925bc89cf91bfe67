namespace Game.Screens;

/// <summary>The summary of all equipped devices: each slot, the six attributes, and the bonuses of the suits.</summary>
public sealed class DeviceInfoNew : Component
{
    /// <summary>Which attributes are summed, in the order of their texts.</summary>
    private static readonly DerectAttrEnum[] SummedAttrs =
        [DerectAttrEnum.暴击值, DerectAttrEnum.生命值, DerectAttrEnum.闪避值, DerectAttrEnum.攻击力, DerectAttrEnum.暴伤值, DerectAttrEnum.防御力];
    private static readonly string[] BonusLabels =
        ["额外生命值+", "额外攻击力+", "额外防御力+", "额外闪避值+", "额外暴击值+", "额外暴伤值+", "额外技能冷却+"];

    /// <summary>The name and main attribute of each slot's device. The slot's level is shown on the slot itself.</summary>
    public Text[] txt_name = [];
    public Text[] txt_curshu = [];
    public Text[] txt_shu = [];
    /// <summary>One entry for each suit with an active bonus; txt_linkAdd has one for each attribute that these add.</summary>
    public Text[] txt_linkname = [];
    public SuitLights[] suits = [];
    public Image[] suitIcons = [];
    public Text[] txt_linkAdd = [];
    /// <summary>What the first suits would add with more pieces.</summary>
    public Text[] txt_next = [];
    public SceneObject obj_noSuit;
    public Color bonusColour;

    public float[] shu_num { get; } = new float[6];
    /// <summary>The number of equipped pieces of each suit.</summary>
    public OrderedDictionary<int, int> dir_unityId { get; } = [];

    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;

    public void Init(OrderedDictionary<int, Device> deviceItemId)
    {
        dir_unityId.Clear();
        Array.Clear(shu_num);
        foreach (var text in (Text[])[.. txt_name, .. txt_curshu]) text.text = "";
        foreach (var (slot, device) in deviceItemId) ShowSlot(slot, device);
        CheckDeviceSuit();
        // Round the sums: 9.56 may have become 9.559999.
        for (var i = 0; i < txt_shu.Length; i++) txt_shu[i].text = Texts.Of(MathF.Round(shu_num[i], 2));
    }

    private void ShowSlot(int slot, Device device)
    {
        var data = ConfigData.Instance.deviceConfigData[device.deviceId];
        var slotItemId = DataManager.Instance.GetDevicePosId(slot);
        var rows = ConfigData.Instance.deviceSlotData[slotItemId];
        var level = UDataSupport.Instance.GetItemLevel(slotItemId);
        var currentValue = MainAttrValue(rows[level]);
        txt_name[slot].text = UDataManager.GetValueById<UDataItem>(device.deviceId)?.name ?? "";
        txt_name[slot].color = Screen.GetColorByStar(device.stars);
        var nextText = level >= UDataManager.GetValueById<UDataItem>(slotItemId)!.levelLimit ? ""
            : $"<color=#2be72b>→{Texts.Of(MathF.Round(MainAttrValue(rows[level + 1]) * 10) / 10)}</color>";
        var attrName = Language.Of(((DerectAttrEnum)data.mainAttrType).ToString());
        txt_curshu[slot].text = Language.Of("({0}{1}{2})", attrName, Texts.Of(currentValue), nextText);
        if (data.unity_id != -1) dir_unityId[data.unity_id] = dir_unityId.GetValueOrDefault(data.unity_id) + 1;
        AddToTotal(data.mainAttrType, currentValue);
        foreach (var extra in device.DeviceAdditiveAttrInfoLst) AddToTotal(extra.attrType, extra.attrValue);

        float MainAttrValue(DeviceSlot_Data row) => data.mainAttrValue + data.mainAttrValue * row.mainAttrAddPercent;
    }

    private void AddToTotal(int kind, float value)
    {
        var index = Array.IndexOf(SummedAttrs, (DerectAttrEnum)kind);
        if (index >= 0) shu_num[index] += value;
    }

    private void CheckDeviceSuit()
    {
        foreach (var text in (Text[])[.. txt_linkname, .. txt_linkAdd, .. txt_next]) text.Object.Hide();
        var bonuses = new OrderedDictionary<int, float>();
        var shownCount = 0;
        foreach (var (id, equippedCount) in dir_unityId)
        {
            var row = ConfigData.Instance.deviceUnityData[id];
            var (kind, value) = row.BonusOf(equippedCount);
            if (kind == 0) continue;
            bonuses[kind] = bonuses.GetValueOrDefault(kind) + value;
            txt_linkname[shownCount].text = row.name;
            txt_linkname[shownCount].Object.Show();
            ImageUtil.SetSprite(suitIcons[shownCount], "suit_" + Texts.Of(id));
            suits[shownCount].Show(equippedCount, row.attrLength);
            if (shownCount < txt_next.Length) ShowNext(txt_next[shownCount], row, equippedCount);
            shownCount++;
        }
        obj_noSuit.SetActive(shownCount == 0);
        var lineIndex = 0;
        foreach (var (kind, value) in bonuses)
        {
            if (kind > BonusLabels.Length) continue;
            var line = txt_linkAdd[lineIndex];
            line.text = Language.Of(BonusLabels[kind - 1]) + Texts.Of(value);
            line.color = kind == (int)DerectAttrEnum.技能冷却 ? Screen.GetColorByStar(1) : bonusColour;
            line.Object.Show();
            lineIndex++;
        }
    }

    private static void ShowNext(Text label, Device_Unity_Data row, int equippedCount)
    {
        var (pieces, kind, value) = equippedCount < 4 ? (4, row.attrType4, row.attrValue4) : (6, row.attrType6, row.attrValue6);
        if (equippedCount >= pieces || row.attrLength < pieces) return;
        label.text = Language.Of("再穿{0}件：{1}", pieces - equippedCount, $"{Language.Of(((DerectAttrEnum)kind).ToString())}+{Texts.Of(value)}");
        label.Object.Show();
    }
}
