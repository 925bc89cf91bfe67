namespace Game.Screens;

/// <summary>The summary of all equipped devices: each slot, the six attributes, and the bonuses of the suits.</summary>
public sealed class DeviceInfoNew : Component
{
    /// <summary>Which attributes are summed, in the order of their texts.</summary>
    private static readonly DerectAttrEnum[] Summed =
        [DerectAttrEnum.暴击值, DerectAttrEnum.生命值, DerectAttrEnum.闪避值, DerectAttrEnum.攻击力, DerectAttrEnum.暴伤值, DerectAttrEnum.防御力];
    private static readonly string[] Extra =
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
        var (data, slotItem) = (ConfigData.Instance.deviceConfigData[device.deviceId], DataManager.Instance.GetDevicePosId(slot));
        var (rows, level) = (ConfigData.Instance.deviceSlotData[slotItem], UDataSupport.Instance.GetItemLevel(slotItem));
        var current = Value(rows[level]);
        txt_name[slot].text = UDataManager.GetValueById<UDataItem>(device.deviceId)?.name ?? "";
        txt_name[slot].color = Screen.GetColorByStar(device.stars);
        var next = level >= UDataManager.GetValueById<UDataItem>(slotItem)!.levelLimit ? ""
            : $"<color=#2be72b>→{Texts.Of(MathF.Round(Value(rows[level + 1]) * 10) / 10)}</color>";
        txt_curshu[slot].text = Language.Of("({0}{1}{2})", Language.Of(((DerectAttrEnum)data.mainAttrType).ToString()), Texts.Of(current), next);
        if (data.unity_id != -1) dir_unityId[data.unity_id] = dir_unityId.GetValueOrDefault(data.unity_id) + 1;
        Add(data.mainAttrType, current);
        foreach (var extra in device.DeviceAdditiveAttrInfoLst) Add(extra.attrType, extra.attrValue);

        float Value(DeviceSlot_Data row) => data.mainAttrValue + data.mainAttrValue * row.mainAttrAddPercent;
    }

    private void Add(int kind, float value)
    {
        if (Array.IndexOf(Summed, (DerectAttrEnum)kind) is >= 0 and var place) shu_num[place] += value;
    }

    private void CheckDeviceSuit()
    {
        foreach (var text in (Text[])[.. txt_linkname, .. txt_linkAdd, .. txt_next]) text.Object.Hide();
        var sums = new OrderedDictionary<int, float>();
        var shown = 0;
        foreach (var (id, worn) in dir_unityId)
        {
            var row = ConfigData.Instance.deviceUnityData[id];
            var (kind, value) = row.BonusOf(worn);
            if (kind == 0) continue;
            sums[kind] = sums.GetValueOrDefault(kind) + value;
            txt_linkname[shown].text = row.name;
            txt_linkname[shown].Object.Show();
            ImageUtil.SetSprite(suitIcons[shown], "suit_" + Texts.Of(id));
            suits[shown].Show(worn, row.attrLength);
            if (shown < txt_next.Length) ShowNext(txt_next[shown], row, worn);
            shown++;
        }
        obj_noSuit.SetActive(shown == 0);
        var line = 0;
        foreach (var (kind, value) in sums)
        {
            if (kind > Extra.Length) continue;
            txt_linkAdd[line].text = Language.Of(Extra[kind - 1]) + Texts.Of(value);
            txt_linkAdd[line].color = kind == (int)DerectAttrEnum.技能冷却 ? Screen.GetColorByStar(1) : bonusColour;
            txt_linkAdd[line++].Object.Show();
        }
    }

    private static void ShowNext(Text line, Device_Unity_Data row, int worn)
    {
        var (pieces, kind, value) = worn < 4 ? (4, row.attrType4, row.attrValue4) : (6, row.attrType6, row.attrValue6);
        if (worn >= pieces || row.attrLength < pieces) return;
        line.text = Language.Of("再穿{0}件：{1}", pieces - worn, $"{Language.Of(((DerectAttrEnum)kind).ToString())}+{Texts.Of(value)}");
        line.Object.Show();
    }
}
