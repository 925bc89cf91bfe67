namespace Game.Screens;

/// <summary>An extra attribute of the device that is used up. One of them is transferred, chosen at random.</summary>
public sealed class UseDeviceAttrItem : DeviceAttrItem
{
    public override void OnSelect()
    {
        var panel = WashPanel;
        if (panel.useWashAttrIndex >= 0) panel.useDeviceAttrItem[panel.useWashAttrIndex].UnSelect();
        ImageUtil.SetSprite(img_selectShowBg, panel.useDeviceOnSelectBg);
        panel.useWashAttrIndex = index;
    }
}
