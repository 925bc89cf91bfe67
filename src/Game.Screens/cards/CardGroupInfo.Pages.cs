namespace Game.Screens;

/// <summary>The two pages beside the hero: the summed attributes of the cards, and the links that they complete.</summary>
public sealed partial class CardGroupInfo
{
    public ShowAttr[] showAttrs = [];
    public SceneObject? obj_Info;
    public SceneObject? obj_card;
    public Tab? tabInfo;
    public Tab? tabCard;
    public Text? txt_links;
    public Transform? nowLinkPar;
    public LinkItem? nowLinkItem;
    public SceneObject? obj_noLink;

    private readonly List<LinkItem> nowLinks = [];

    public void OnClickToCardInfo() => ShowPage(links: true);

    public void OnClickToAttrInfo() => ShowPage(links: false);

    public void CheckCardAdd()
    {
        var sums = Profile.CheckCardAdd(playerId);
        foreach (var row in showAttrs) row.Refresh(row.attr, sums.GetValueOrDefault(row.attr), false);
    }

    public void CheckCardLink()
    {
        if (nowLinkPar == null) return;
        var links = IsOwned ? Slots.GetFinishedCardLinkAttr(playerId) ?? [] : [];
        nowLinks.Fill(nowLinkItem!, nowLinkPar, links.Select(static link => Slots.CardLinkInfos[link]), static (row, link) => row.Init(link));
        obj_noLink!.SetActive(links.Count == 0);
        txt_links!.text = links.Count == 0 ? "" : Texts.Of(links.Count);
        ShowNearestLink();
    }

    private void ShowPage(bool links)
    {
        obj_Info?.SetActive(!links);
        obj_card?.SetActive(links);
        if (links) tabCard?.IsOn = true;
        else tabInfo?.IsOn = true;
    }
}
