namespace Game.Screens;

/// <summary>An extra attribute of the device that is used up: one of them comes, by chance.</summary>
public sealed class UseDeviceAttrItem : Component
{
    public int index;
    public Image img_selectShowBg;
    public Text txt_deviceAttr;

    private DeviceWashPanel Wash => GetInParents<DeviceWashPanel>(true)!;

    public void Init(DeviceAdditiveAttrInfo? extra)
    {
        Object.SetActive(extra != null);
        if (extra == null) return;
        txt_deviceAttr.text = AttrWords.Of(extra, DevicesPanelNew.Instance!.GetColorByStar(extra.stars));
        UnSelect();
    }

    public void OnSelect()
    {
        var wash = Wash;
        if (wash.useWashAttrIndex >= 0) wash.useDeviceAttrItem[wash.useWashAttrIndex].UnSelect();
        ImageUtil.SetSprite(img_selectShowBg, wash.useDeviceOnSelectBg);
        wash.useWashAttrIndex = index;
    }

    public void UnSelect() => ImageUtil.SetSprite(img_selectShowBg, Wash.deviceUnSelectBg);
}
