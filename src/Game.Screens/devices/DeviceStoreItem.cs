namespace Game.Screens;

/// <summary>An unused device, with a word for its use: replacing the equipped one, washing or melting.</summary>
public sealed class DeviceStoreItem : Component, ILazyRow
{
    private const string ReplaceLabel = "可替换";
    private const string MeltLabel = "可分解";
    private const string WashLabel = "可洗练";

    public Image img_kuang;
    public Image img_icon;
    public Text txt_lv;
    public Text txt_canWash;
    public SceneObject obj_redPoint;
    public SceneObject obj_select;
    /// <summary>The colors of the words for its use.</summary>
    public Color betterColour;
    public Color scrapColour;
    public Color washColour;
    /// <summary>The color of a required level that the player hasn't reached.</summary>
    public Color tooHighColour;

    public Device device { get; private set; } = null!;
    /// <summary>The device that was equipped in this slot when the list was filled.</summary>
    public Device? equipDevice { get; private set; }
    public bool IsBetter => LabelFor(device, equipDevice) == ReplaceLabel;

    private static DataManager Profile => DataManager.Instance;
    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;

    public void Init(Device device)
    {
        SetDevice(device);
        Object.Complete();
        Draw();
    }

    /// <summary>Sets which device the row stands for. <see cref="Draw"/> then shows it.</summary>
    public void SetDevice(Device device)
    {
        this.device = device;
        equipDevice = Profile.devices.GetValueOrDefault(device.deviceType);
    }

    public void Draw()
    {
        obj_select.Hide();
        obj_redPoint.Hide();
        ImageUtil.SetSprite(img_kuang, Screen.deviceStoreItemKuang[device.stars - 1]);
        ImageUtil.SetSprite(img_icon, UDataManager.GetValueById<UDataItem>(device.deviceId)?.icon ?? "");
        txt_lv.text = Language.Label(Language.Of("等级:"), Texts.Of(device.level));
        txt_lv.color = PlayerExperience.Level < device.level ? tooHighColour : Color.White;
        var label = LabelFor(device, equipDevice);
        txt_canWash.text = label;
        txt_canWash.color = label switch
        {
            ReplaceLabel => betterColour,
            WashLabel => washColour,
            _ => scrapColour,
        };
    }

    public void Unmark()
    {
        if (!Object.IsOutline) obj_select.Hide();
    }

    public void OnClickToShowDetail()
    {
        Screen.ShowDetail(Profile.devices.GetValueOrDefault(device.deviceType), device);
        obj_select.Show();
        if (Profile.guideHeroUpLv != HeroTutorial.EquipDevice || !IsBetter) return;
        Screen.guidePowerUp.tf_guideTarget = Screen.unUsedDeviceDetailInfo.buttons[0];
        Screen.guidePowerUp.guideMessage = "瓦伦：一名优秀的卢玛战士要记得实时更新自己的战斗装备。";
        Hint.Show(Screen.guidePowerUp, () => Profile.guideHeroUpLv = HeroTutorial.LeaveDevices);
    }

    private static string LabelFor(Device device, Device? equipped)
    {
        if (equipped == null || device.level > equipped.level) return PlayerExperience.Level >= device.level ? ReplaceLabel : "";
        if (Profile.GetDevicePower(device) > Profile.GetDevicePower(equipped)) return ReplaceLabel;
        return device.level == equipped.level && device.stars <= equipped.stars ? WashLabel : MeltLabel;
    }
}
