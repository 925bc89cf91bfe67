namespace Game.Screens;

/// <summary>An extra attribute of the equipped device. The player selects the one to be replaced.</summary>
public sealed class WashDeviceAttrItem : DeviceAttrItem
{
    public SceneObject obj_selectShow;

    public override void OnSelect()
    {
        var wash = Wash;
        if (!wash.isCanWash) return;
        if (wash.curWashAttrIndex >= 0) wash.washDeviceAttrItems[wash.curWashAttrIndex].UnSelect();
        obj_selectShow.Show();
        ImageUtil.SetSprite(img_selectShowBg, wash.washDeviceOnSelectBg);
        wash.curWashAttrIndex = index;
        wash.obj_washBtn.Show();
    }

    public override void UnSelect()
    {
        obj_selectShow.Hide();
        base.UnSelect();
    }
}
