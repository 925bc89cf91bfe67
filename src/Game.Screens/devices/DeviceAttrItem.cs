namespace Game.Screens;

/// <summary>A row with an extra attribute that can be selected for the exchange.</summary>
public abstract class DeviceAttrItem : Component
{
    public int index;
    public Image img_selectShowBg;
    public Text txt_deviceAttr;

    protected DeviceWashPanel WashPanel => GetInParents<DeviceWashPanel>(withHidden: true)!;

    public void Init(DeviceAdditiveAttrInfo? extra)
    {
        Object.SetActive(extra != null);
        if (extra == null) return;
        txt_deviceAttr.text = AttributeText.Of(extra, DevicesPanelNew.Instance!.GetColorByStar(extra.stars));
        UnSelect();
    }

    public abstract void OnSelect();

    public virtual void UnSelect() => ImageUtil.SetSprite(img_selectShowBg, WashPanel.deviceUnSelectBg);
}
