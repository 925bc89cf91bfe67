namespace Game.Screens;

/// <summary>
/// The question after a wash: accept the new attribute, or keep the old one for a few diamonds. The other device is used up either way.
/// </summary>
public sealed class DeviceWashCompletePanel : Component
{
    private const int Diamond = UConstants.DIAMOND_ID;

    public Text curDeviceAttr;
    public Text nextDeviceAttr;

    /// <summary>The stars that the new attribute has on the equipped device.</summary>
    public int star { get; private set; }

    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;
    private static DeviceWashPanel Wash => Screen.deviceWashPanel;

    public void Show()
    {
        Object.Show();
        var comes = DeviceWash.On(Wash.washDevice, Wash.useDevice.DeviceAdditiveAttrInfoLst[Wash.useWashAttrIndex]);
        star = comes.stars;
        curDeviceAttr.text = Wash.washDeviceAttrItems[Wash.curWashAttrIndex].txt_deviceAttr.text;
        nextDeviceAttr.text = AttrWords.Of(comes, Screen.GetColorByStar(star));
    }

    public void OnClickToSure()
    {
        if (!Object.ActiveSelf) return;
        DeviceWash.Waiting = null;
        DeviceWash.Exchange(DataManager.Instance, Wash.washDevice, Wash.curWashAttrIndex, Wash.useDevice, Wash.useWashAttrIndex);
        Finish();
    }

    public void OnClickToRecovery()
    {
        if (!Object.ActiveSelf) return;
        if (!UDataSupport.Instance.UseItemCount(Diamond, DeviceWash.KeepPrice))
        {
            TopUp.For(Diamond, DeviceWash.KeepPrice, OnClickToRecovery);
            return;
        }
        DeviceWash.Waiting = null;
        DeviceWash.UseUp(DataManager.Instance, Wash.useDevice);
        Finish();
    }

    private void Finish()
    {
        Object.Hide();
        Screen.RefreshAfterChange();
    }
}
