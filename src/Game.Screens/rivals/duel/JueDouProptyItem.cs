namespace Game.Screens;

/// <summary>A card of the duel: which attribute it raises, and by how much.</summary>
public sealed class JueDouProptyItem : Component
{
    public Text? txt_des;
    public Text txt_add;
    public Image? img_Icon;
    public Image? img_bg;
    /// <summary>The card's picture, and the ending of its name for a smaller size.</summary>
    public Image img_face;
    public string size = "";

    public void Init(int id)
    {
        if (DataManager.Instance.GetJueDouProptyById(id) is not { } card) return;
        if (txt_des != null) txt_des.text = card.curAttrAdd.ToString();
        txt_add.text = Texts.Of(card.addNum * 100) + "%";
        if (img_Icon != null) ImageUtil.SetSprite(img_Icon, card.iconName);
        if (img_bg != null) ImageUtil.SetSprite(img_bg, "card_" + Texts.Of(5 - card.quality));
        ImageUtil.SetSprite(img_face, $"duel_card_{(int)card.curAttrAdd}{size}");
    }
}
