using System.Text;

namespace Game.Screens;

/// <summary>The details of one device, equipped or not: its attributes, its suit, and buttons.</summary>
public sealed class DeviceDetailInfo : Component
{
    private const int FewExtrasLimit = 3, ChangesPerLine = 3;
    private const string GreyTag = "<color=#7E7E7EFF>";
    private const string GainTag = "<color=#54E08AFF>+";
    private const string LossTag = "<color=#FF5364FF>";

    public DeviceInfo info;
    public Text txt_deviceAttr;
    public SceneObject obj_line;
    public Text txt_unityAttr;
    public SuitLights suit;
    public SceneObject? obj_washBtn;
    /// <summary>What the hero gains and loses by the change: in power, and attribute by attribute.</summary>
    public Text? txt_power;
    public Text? txt_change;
    /// <summary>The background, to which everything else is attached.</summary>
    public UIRect[] left = [];
    /// <summary>The two buttons for the device.</summary>
    public UIRect[] buttons = [];
    /// <summary>The height of the background with few extra attributes, and with many.</summary>
    public float few;
    public float many;

    public Device device { get; private set; } = null!;

    private static DataManager Profile => DataManager.Instance;
    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;
    private bool IsEquipped => Profile.devices.GetValueOrDefault(device.deviceType) is { } equipped
        && equipped.deviceId == device.deviceId && equipped.index == device.index;

    public void ShowDetailInfo(Device device, bool showWashBtn)
    {
        this.device = device;
        Object.Show();
        var data = ConfigData.Instance.deviceConfigData[device.deviceId];
        info.Show(device, UDataManager.GetValueById<UDataItem>(device.deviceId)!, data);
        var extras = device.DeviceAdditiveAttrInfoLst;
        txt_deviceAttr.text = string.Join("\n", extras.Select(extra => AttributeText.Of(extra, Screen.GetColorByStar(extra.stars))));
        CheckItemLength(extras, left);
        ShowSuit(data.unity_id);
        ShowChange();
        obj_washBtn?.SetActive(showWashBtn);
    }

    public void CheckItemLength(List<DeviceAdditiveAttrInfo> extras, UIRect[] backgrounds)
        => backgrounds[0].Size = backgrounds[0].Size with { Y = extras.Count > FewExtrasLimit ? many : few };

    /// <summary>Equips the device.</summary>
    public void OnClickToLoad()
    {
        if (PlayerExperience.Level < device.level)
        {
            Tip.Show("角色等级不足");
            return;
        }
        if (!Profile.IsDeviceAvailable(device)) return;
        Profile.devices[device.deviceType] = device;
        Profile.SaveDevices();
        if (Profile.guideHeroUpLv == HeroTutorial.LeaveDevices) Hint.Show(Screen.guideBack, () => Profile.guideHeroUpLv = HeroTutorial.Done);
        Screen.RefreshAfterChange();
    }

    /// <summary>Unequips the device.</summary>
    public void OnClickToUnLoad()
    {
        if (!IsEquipped) return;
        Profile.devices.Remove(device.deviceType);
        Profile.SaveDevices();
        Screen.RefreshAfterChange();
    }

    public void OnClickToWash()
    {
        var material = Screen.unUsedDeviceDetailInfo.device;
        if (!IsEquipped || !Profile.IsDeviceAvailable(material)) return;
        Screen.HideDetail();
        Screen.deviceWashPanel.Show(device, material);
    }

    /// <summary>Melts the device down.</summary>
    public void OnClickToUse() => Screen.Salvage([device]);

    private void ShowSuit(int id)
    {
        foreach (var part in (SceneObject[])[obj_line, txt_unityAttr.Object, suit.Object]) part.SetActive(id != -1);
        if (id == -1) return;
        var row = ConfigData.Instance.deviceUnityData[id];
        var equippedCount = Profile.GetDeviceUnityNum(playerId: 0, id);
        suit.Show(equippedCount, row.attrLength);
        var text = new StringBuilder($"{Language.Of(row.name)}({Texts.Of(equippedCount)}/{Texts.Of(row.attrLength)})");
        (int Pieces, int Kind, float Value)[] bonusSteps =
            [(2, row.attrType2, row.attrValue2), (4, row.attrType4, row.attrValue4), (6, row.attrType6, row.attrValue6)];
        foreach (var (pieces, kind, value) in bonusSteps)
        {
            if (row.attrLength < pieces) break;
            var isActive = equippedCount >= pieces;
            // Until it is active, a bonus of up to 1 for four pieces is shown in percent.
            var isPercent = !isActive && pieces == 4 && value <= 1;
            var amount = isPercent ? Texts.Of(value * 100) + "%" : Texts.Of(value);
            var bonus = Language.Label(Language.Of($"{pieces}件:"), Language.Of(((DerectAttrEnum)kind).ToString())) + "+" + amount;
            text.Append('\n').Append(isActive ? bonus : $"{GreyTag}{bonus}</color>");
        }
        txt_unityAttr.text = text.ToString();
    }

    private void ShowChange()
    {
        if (txt_power == null || txt_change == null) return;
        var canEquip = PlayerExperience.Level >= device.level;
        var powerGain = BetterDevices.PowerGain(Profile, (int)Profile.CurPlayerId, device);
        NextButton.Highlight(buttons[0].Object, canEquip && powerGain >= 0, canEquip ? "button_blue" : "button_off");
        txt_power.text = ColoredChange(powerGain);
        var changes = BetterDevices.AttributeChanges(device, Profile.devices.GetValueOrDefault(device.deviceType))
            .Select(change => Language.Of(change.Kind.ToString()) + ColoredChange(change.Value));
        txt_change.text = string.Join('\n', changes.Chunk(ChangesPerLine).Select(line => string.Join("  ", line)));
    }

    private static string ColoredChange(float change) => $"{(change < 0 ? LossTag : GainTag)}{Texts.Of(change)}</color>";
}
