namespace Game.Screens;

/// <summary>
/// The question after a wash: accept the new attribute, or keep the old one for a few diamonds. The other device is used up either way.
/// </summary>
public sealed class DeviceWashCompletePanel : Component
{
    private const int DiamondId = UConstants.DIAMOND_ID;

    public Text curDeviceAttr;
    public Text nextDeviceAttr;

    /// <summary>The stars that the new attribute has on the equipped device.</summary>
    public int star { get; private set; }

    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;
    private static DeviceWashPanel WashPanel => Screen.deviceWashPanel;

    public void Show()
    {
        Object.Show();
        var newAttr = DeviceWash.TransferTo(WashPanel.washDevice, WashPanel.useDevice.DeviceAdditiveAttrInfoLst[WashPanel.useWashAttrIndex]);
        star = newAttr.stars;
        curDeviceAttr.text = WashPanel.washDeviceAttrItems[WashPanel.curWashAttrIndex].txt_deviceAttr.text;
        nextDeviceAttr.text = AttributeText.Of(newAttr, Screen.GetColorByStar(star));
    }

    public void OnClickToSure()
    {
        if (!Object.ActiveSelf) return;
        DeviceWash.Pending = null;
        DeviceWash.ReplaceExtra(
            DataManager.Instance, WashPanel.washDevice, WashPanel.curWashAttrIndex, WashPanel.useDevice, WashPanel.useWashAttrIndex);
        Finish();
    }

    public void OnClickToRecovery()
    {
        if (!Object.ActiveSelf) return;
        if (!UDataSupport.Instance.UseItemCount(DiamondId, DeviceWash.KeepPrice))
        {
            TopUp.For(DiamondId, DeviceWash.KeepPrice, OnClickToRecovery);
            return;
        }
        DeviceWash.Pending = null;
        DeviceWash.UseMaterial(DataManager.Instance, WashPanel.useDevice);
        Finish();
    }

    private void Finish()
    {
        Object.Hide();
        Screen.RefreshAfterChange();
    }
}
