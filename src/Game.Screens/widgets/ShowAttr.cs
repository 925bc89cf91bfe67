namespace Game.Screens;

/// <summary>An attribute: its icon, its value, and a possible bonus.</summary>
public sealed class ShowAttr : Component
{
    public AttrEnum attr;
    public Image? img_attr;
    public Text? txt_attr;
    public Text attrNumText;
    public Text? attrAddNumText;

    public void Refresh(AttrEnum attr, int attrNum, bool showJiaHao)
    {
        this.attr = attr;
        if (img_attr != null) ImageUtil.SetSprite(img_attr, DataManager.Instance.GetCardAttrSprite(attr));
        if (txt_attr != null) txt_attr.text = attr.ToString();
        Refresh(attrNum, showJiaHao);
    }

    public void Refresh(int attrNum, bool showJiaHao)
    {
        attrNumText.text = (showJiaHao ? "+" : "") + Texts.Of(attrNum);
        if (attrAddNumText != null) attrAddNumText.text = "";
    }

    public void RefreshAddNum(int addNum)
    {
        if (attrAddNumText != null) attrAddNumText.text = addNum == 0 ? "" : "+" + Texts.Of(addNum);
    }
}
