namespace Game.Screens;

/// <summary>
/// The links of the deck: each completed one in turn is shown as light that runs from card to card, and a line names a link that lacks a
/// single card.
/// </summary>
public sealed partial class CardGroupInfo
{
    public SceneObject? obj_link;
    public LinkItem? linkItem;
    public Transform? linkItemParent;
    public SceneObject? linkTips;
    public Text? txt_linkTips;
    public Image? img_linkTips;
    public LinkLight? linkLight;

    /// <summary>The links still to be shown in this round, the last one first.</summary>
    public List<int> effectList { get; } = [];

    /// <summary>The last link found by <see cref="CheckPushTips"/> that the player's cards can complete, and those cards.</summary>
    public int linkId { get; private set; } = -1;
    public List<Card> RetrunTipsCard { get; } = [];

    private readonly List<LinkItem> linkRows = [];

    public void OnClickToShowLink()
    {
        RefreshLink();
        obj_link!.Show();
    }

    public void OnClickToCloseLink() => obj_link!.Hide();

    /// <summary>Shows the next link. After the last one it only refills the list for the next round.</summary>
    public void waitEffect()
    {
        if (effectList.Count == 0)
        {
            effectList.AddRange(Slots.GetFinishedCardLinkAttr(playerId) ?? []);
            if (effectList.Count == 0) linkLight?.Object.Hide();
            return;
        }
        var link = effectList[^1];
        effectList.RemoveAt(effectList.Count - 1);
        // The links of another hero may have been checked meanwhile: bring curDic_LinkCard up to date.
        Slots.GetFinishedCardLinkAttr(playerId);
        foreach (var slot in cardSlotLst) slot.cardItem.CheckEffect(link);
        if (linkLight != null && Slots.curDic_LinkCard.TryGetValue(link, out var cards))
        {
            CardSlot[] slots = [.. cards.Select(card => cardSlotLst[card.cardPos]).OrderBy(static slot => slot.slotId)];
            linkLight.Show(Slots.CardLinkInfos[link].linkName, slots);
        }
    }

    /// <summary>Looks for links that this hero could complete with other cards, unless all are complete.</summary>
    public void RefreshLinkTips()
    {
        RefreshRedPoint();
        var links = Slots.CardLinkInfos.FindAll(static link => !link.cardRequires.isSpecialCondition);
        if ((Slots.GetFinishedCardLinkAttr(playerId)?.Count ?? 0) < links.Count) CheckPushTips(links);
    }

    public void CheckPushTips(List<CardLinkInfo> listCardLink)
    {
        var ownedCards = Profile.GetCardLst(CardAndSlotAttr.全, fromBigToSmall: true);
        foreach (var (index, link) in listCardLink.Index())
        {
            var conditions = link.cardRequires.nomalLink.linkCardNomals;
            var picks = new List<Card>();
            foreach (var condition in conditions)
            {
                var firstMatch = ownedCards.Find(card => IsMet(condition, card) && !picks.Contains(card));
                if (firstMatch != null) picks.Add(CheckCardBestFit(firstMatch, ownedCards, picks));
            }
            if (picks.Count < conditions.Count) continue;
            linkId = index;
            RetrunTipsCard.Clear();
            RetrunTipsCard.AddRange(picks);
        }
    }

    private static bool IsMet(CardCondition condition, Card card)
        => card.star >= condition.starts && CardSlotManager.ElementOf(card.cardId) == condition.type;

    /// <summary>The best card of the same element that isn't taken yet.</summary>
    public Card CheckCardBestFit(Card card, List<Card> ownedCards, List<Card> picks)
    {
        var element = CardSlotManager.ElementOf(card.cardId);
        return ownedCards.Where(candidate => CardSlotManager.ElementOf(candidate.cardId) == element && !picks.Contains(candidate))
            .Aggregate(card, static (bestCard, candidate) => CardSlotManager.Beats(candidate, bestCard) ? candidate : bestCard);
    }

    /// <summary>Lists all links and marks those that this hero has completed.</summary>
    private void RefreshLink()
    {
        if (linkItemParent == null) return;
        var completedLinks = Slots.GetFinishedCardLinkAttr(playerId) ?? [];
        linkRows.Fill(linkItem!, linkItemParent, Slots.CardLinkInfos.Index(),
            (row, link) => row.Init(link.Item, completedLinks.Contains(link.Index)));
    }

    /// <summary>Names a link that lacks a single card, and the element of that card.</summary>
    private void ShowNearestLink()
    {
        if (linkTips == null) return;
        var nearestLink = IsOwned ? Slots.NearestLink(Profile.GetEquipedCard().GetValueOrDefault(playerId) ?? []) : null;
        linkTips.SetActive(nearestLink != null);
        if (nearestLink is not var (link, missing)) return;
        txt_linkTips!.text = Language.Of("还差一张：{0}", Language.Of(link.linkName));
        ImageUtil.SetSprite(img_linkTips!, PictureNames.Element((int)missing.type));
    }
}
