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

    public void OnClickToCardInfo() => ShowPage(isLinkPage: true);

    public void OnClickToAttrInfo() => ShowPage(isLinkPage: false);

    public void CheckCardAdd()
    {
        var totals = Profile.CheckCardAdd(playerId);
        foreach (var row in showAttrs) row.Refresh(row.attr, totals.GetValueOrDefault(row.attr), showJiaHao: false);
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

    private void ShowPage(bool isLinkPage)
    {
        obj_Info?.SetActive(!isLinkPage);
        obj_card?.SetActive(isLinkPage);
        if (isLinkPage) tabCard?.IsOn = true;
        else tabInfo?.IsOn = true;
    }
}
