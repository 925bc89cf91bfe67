namespace Game.Screens;

/// <summary>
/// Exchanges an extra attribute of an equipped device for one of another device, which is used up. A light jumps from line to line and
/// stops at the attribute that was drawn.
/// </summary>
public sealed class DeviceWashPanel : Component
{
    private const int Rounds = 5;
    private const float RollSeconds = 1;
    private const float PauseSeconds = 0.2f;

    public string washDeviceOnSelectBg = "";
    public string deviceUnSelectBg = "";
    public string useDeviceOnSelectBg = "";
    public DeviceInfo washDeviceInfo;
    public DeviceInfo useDeviceInfo;
    public WashDeviceAttrItem[] washDeviceAttrItems = [];
    public UseDeviceAttrItem[] useDeviceAttrItem = [];
    public SceneObject obj_washBtn;
    /// <summary>The water in the basin, which turns while the light jumps.</summary>
    public UIRect water;

    public Device washDevice { get; private set; } = null!;
    public Device useDevice { get; private set; } = null!;
    /// <summary>The selected attribute of each device; -1 for none.</summary>
    public int curWashAttrIndex { get; set; } = -1;
    public int useWashAttrIndex { get; set; } = -1;
    public List<float> weight { get; } = [];
    /// <summary>False while the light jumps.</summary>
    public bool isCanWash { get; private set; } = true;

    private static DataManager Profile => DataManager.Instance;
    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;

    public void Show(Device washDevice, Device useDevice)
    {
        Object.Show();
        obj_washBtn.Hide();
        this.washDevice = washDevice;
        this.useDevice = useDevice;
        curWashAttrIndex = -1;
        useWashAttrIndex = -1;
        isCanWash = true;
        ShowHeader(washDeviceInfo, washDevice);
        ShowHeader(useDeviceInfo, useDevice);
        for (var i = 0; i < washDeviceAttrItems.Length; i++) washDeviceAttrItems[i].Init(washDevice.DeviceAdditiveAttrInfoLst.ElementAtOrDefault(i));
        for (var i = 0; i < useDeviceAttrItem.Length; i++) useDeviceAttrItem[i].Init(useDevice.DeviceAdditiveAttrInfoLst.ElementAtOrDefault(i));
        weight.Clear();
        foreach (var extra in useDevice.DeviceAdditiveAttrInfoLst) weight.Add(DeviceWash.Weight(useDevice, extra));
    }

    /// <summary>Shows the question after a wash again if the game was closed before the player had answered it.</summary>
    public void Resume()
    {
        if (DeviceWash.Pending is not var (equippedDevice, equippedAttrIndex, material, materialAttrIndex)) return;
        var washedDevice = Screen.devicesItemId.Values.First(
            device => (device?.deviceId, device?.index) == (equippedDevice.deviceId, equippedDevice.index));
        Show(washedDevice, material);
        washDeviceAttrItems[equippedAttrIndex].OnSelect();
        useDeviceAttrItem[materialAttrIndex].OnSelect();
        Finish();
    }

    public void OnClickToWash()
    {
        if (!isCanWash || curWashAttrIndex < 0 || weight.Count == 0) return;
        isCanWash = false;
        Screen.canClose = false;
        Profile.CountMission(MissionEveryDay.装备洗练);
        SoundManager.Play("device.wash");
        var litLine = -1;
        var drawnIndex = DeviceWash.Draw(weight);
        var endPosition = (drawnIndex + Rounds * weight.Count) ?? 0;
        DeviceWash.Pending = (washDevice, curWashAttrIndex, useDevice, drawnIndex ?? 0);
        var position = -2f;
        Tween.KillAll(this);
        Tween.Value(() => position, value =>
        {
            position = value;
            water.LocalAngles = new(0, 0, -90 * value);
            var currentLine = Math.Max(0, (int)MathF.Floor(value));
            if (currentLine == litLine) return;
            litLine = currentLine;
            useDeviceAttrItem[currentLine % weight.Count].OnSelect();
            SoundManager.Play("device.line");
        }, endPosition, RollSeconds, this).Eased(Ease.OutCirc).Unscaled().OnDone(() =>
        {
            SoundManager.Play("device.washed");
            // An empty tween is a pause that Tween.KillAll ends as well.
            Tween.Value(() => 0, _ => { }, 1, PauseSeconds, this).Unscaled().OnDone(Finish);
        });
    }

    public void OnClickToClose() => Screen.OnClose();

    private void Finish()
    {
        isCanWash = true;
        Screen.canClose = true;
        Object.Hide();
        Screen.deviceWashCompletePanel.Show();
    }

    private static void ShowHeader(DeviceInfo header, Device device)
        => header.Show(device, UDataManager.GetValueById<UDataItem>(device.deviceId)!, ConfigData.Instance.deviceConfigData[device.deviceId]);
}
