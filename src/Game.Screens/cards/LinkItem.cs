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

    public void Init(CardLinkInfo link, bool isComplete = true)
    {
        txt_linkName.text = link.linkName;
        txt_linkAttrAdd.text = string.Concat(link.attrAdd.Select(DescribeBonus));
        obj_complete?.SetActive(isComplete);
        var requirement = link.cardRequires;
        txt_linkDesc?.Object.SetActive(!requirement.isSpecialCondition);
        if (txt_linkDesc != null) txt_linkDesc.text = requirement.nomalLink.Describe;
        var cards = requirement.isSpecialCondition ? [] : requirement.nomalLink.linkCardNomals;
        Img_NomalPropty.Show(cards, static (icon, card) => ImageUtil.SetSprite(icon, PictureNames.Element((int)card.type)));
    }

    private static string DescribeBonus(AttrAdd bonus)
    {
        var name = Language.Of(bonus.isDerectAttr ? bonus.derectAttr.ToString() : bonus.attr.ToString());
        return bonus.isPercent ? $"{name}+{(int)(bonus.addNum * 100)}% " : $"{name}+{(int)bonus.addNum} ";
    }
}
