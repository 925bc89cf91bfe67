namespace Game.Screens;

/// <summary>An extra attribute of the device that is used up. One of them is transferred, chosen at random.</summary>
public sealed class UseDeviceAttrItem : DeviceAttrItem
{
    public override void OnSelect()
    {
        var wash = Wash;
        if (wash.useWashAttrIndex >= 0) wash.useDeviceAttrItem[wash.useWashAttrIndex].UnSelect();
        ImageUtil.SetSprite(img_selectShowBg, wash.useDeviceOnSelectBg);
        wash.useWashAttrIndex = index;
    }
}
