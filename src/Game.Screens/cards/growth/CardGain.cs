namespace Game.Screens;

/// <summary>An attribute of a card with its current value and the one after the upgrade.</summary>
public sealed class CardGain : Component
{
    public Image img_attr;
    public Text txt_attr;
    public Text txt_now;
    public SceneObject obj_next;
    public Text txt_next;
    public Text txt_gain;

    public void Show(AttrEnum attr, float current, float next)
    {
        ImageUtil.SetSprite(img_attr, DataManager.Instance.GetCardAttrSprite(attr));
        txt_attr.text = attr.ToString();
        var currentValue = (int)MathF.Round(current);
        var nextValue = (int)MathF.Round(next);
        txt_now.text = Texts.Of(currentValue);
        obj_next.SetActive(nextValue != currentValue);
        txt_next.text = Texts.Of(nextValue);
        txt_gain.text = "+" + Texts.Of(nextValue - currentValue);
    }
}
