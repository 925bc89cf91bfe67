namespace Game.Screens;

/// <summary>An extra attribute of the worn device: the player chooses the one that goes.</summary>
public sealed class WashDeviceAttrItem : Component
{
    public int index;
    public SceneObject obj_selectShow;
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
        if (!wash.isCanWash) return;
        if (wash.curWashAttrIndex >= 0) wash.washDeviceAttrItems[wash.curWashAttrIndex].UnSelect();
        obj_selectShow.Show();
        ImageUtil.SetSprite(img_selectShowBg, wash.washDeviceOnSelectBg);
        wash.curWashAttrIndex = index;
        wash.obj_washBtn.Show();
    }

    public void UnSelect()
    {
        obj_selectShow.Hide();
        ImageUtil.SetSprite(img_selectShowBg, Wash.deviceUnSelectBg);
    }
}
