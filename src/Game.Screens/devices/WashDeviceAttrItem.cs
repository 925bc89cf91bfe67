namespace Game.Screens;

/// <summary>An extra attribute of the equipped device. The player selects the one to be replaced.</summary>
public sealed class WashDeviceAttrItem : DeviceAttrItem
{
    public SceneObject obj_selectShow;

    public override void OnSelect()
    {
        var panel = WashPanel;
        if (!panel.isCanWash) return;
        if (panel.curWashAttrIndex >= 0) panel.washDeviceAttrItems[panel.curWashAttrIndex].UnSelect();
        obj_selectShow.Show();
        ImageUtil.SetSprite(img_selectShowBg, panel.washDeviceOnSelectBg);
        panel.curWashAttrIndex = index;
        panel.obj_washBtn.Show();
    }

    public override void UnSelect()
    {
        obj_selectShow.Hide();
        base.UnSelect();
    }
}
