namespace Game.Screens;

/// <summary>A row for a link: which cards it needs, and what it adds.</summary>
public sealed class LinkItem : Component
{
    public Text txt_linkName;
    public Text txt_linkAttrAdd;
    public Text? txt_linkDesc;
    /// <summary>The element of each card that it takes.</summary>
    public Image[] Img_NomalPropty = [];
    /// <summary>Shown when the hero's cards complete the link.</summary>
    public SceneObject? obj_complete;

    public void Init(CardLinkInfo linkinfo, bool isComplete = true)
    {
        txt_linkName.text = linkinfo.linkName;
        txt_linkAttrAdd.text = string.Concat(linkinfo.attrAdd.Select(Gain));
        obj_complete?.SetActive(isComplete);
        var need = linkinfo.cardRequires;
        txt_linkDesc?.Object.SetActive(!need.isSpecialCondition);
        if (txt_linkDesc != null) txt_linkDesc.text = need.nomalLink.Describe;
        var cards = need.isSpecialCondition ? [] : need.nomalLink.linkCardNomals;
        Img_NomalPropty.Show(cards, static (icon, card) => ImageUtil.SetSprite(icon, PictureNames.Element((int)card.type)));
    }

    private static string Gain(AttrAdd add)
    {
        var name = Language.Of(add.isDerectAttr ? add.derectAttr.ToString() : add.attr.ToString());
        return add.isPercent ? $"{name}+{(int)(add.addNum * 100)}% " : $"{name}+{(int)add.addNum} ";
    }
}
