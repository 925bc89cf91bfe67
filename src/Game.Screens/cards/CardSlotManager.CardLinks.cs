namespace Game.Screens;

/// <summary>Links: sets of cards that strengthen a hero together.</summary>
public sealed partial class CardSlotManager
{
    /// <summary>The cards that completed each link in the last check, whichever hero it was for.</summary>
    public Dictionary<int, List<Card>> curDic_LinkCard { get; } = [];
    /// <summary>The cards already used up by other conditions of the link that is being checked.</summary>
    public List<Card> cards { get; } = [];

    public List<CardRequired> GetAllCardLinkConditon() => CardLinkInfos.ConvertAll(link => link.cardRequires);

    /// <summary>
    /// Returns the links that these cards complete. Each condition takes the first card that fits, even if that is the only card for a
    /// later condition. Special links never count.
    /// </summary>
    public List<int> IsFitCardLinkIndex(List<Card> equipedCard)
    {
        curDic_LinkCard.Clear();
        var completedLinks = new List<int>();
        for (var link = 0; link < CardLinkInfos.Count; link++)
        {
            var requirement = CardLinkInfos[link].cardRequires;
            if (requirement.isSpecialCondition) continue;
            var conditions = requirement.nomalLink.linkCardNomals;
            var candidates = equipedCard.FindAll(card => requirement.nomalLink.ListNeedType.Take(2).Contains(ElementOf(card.cardId)));
            if (candidates.Count < conditions.Count) continue;
            var metConditions = conditions.Count(condition => GetCardsByCardTypeAndStar(candidates, condition.type, condition.starts) != null);
            if (metConditions >= conditions.Count)
            {
                curDic_LinkCard[link] = [.. cards];
                completedLinks.Add(link);
            }
            cards.Clear();
        }
        return completedLinks;
    }

    /// <summary>Returns the first link that lacks a single card, and what that card must be; null if there is none.</summary>
    public (CardLinkInfo Link, CardCondition Missing)? NearestLink(List<Card> equipedCard)
    {
        foreach (var link in CardLinkInfos)
        {
            if (link.cardRequires.isSpecialCondition) continue;
            var missing = link.cardRequires.nomalLink.linkCardNomals
                .FindAll(condition => GetCardsByCardTypeAndStar(equipedCard, condition.type, condition.starts) == null);
            cards.Clear();
            if (missing.Count == 1) return (link, missing[0]);
        }
        return null;
    }

    /// <summary>Finds the first fitting card that isn't used up yet, and adds it to <see cref="cards"/>.</summary>
    public Card? GetCardsByCardTypeAndStar(List<Card> equipedCardIds, CardAndSlotAttr cardType, int stars)
    {
        var match = equipedCardIds.Find(card => card.star >= stars && ElementOf(card.cardId) == cardType && !cards.Contains(card));
        if (match != null) cards.Add(match);
        return match;
    }

    public int GetCardByCardTypeCount(List<Card> equipedCardIds, CardAndSlotAttr cardType)
        => equipedCardIds.Count(card => ElementOf(card.cardId) == cardType);

    /// <summary>Returns the links that the hero's deck completes; null if the hero never had a card.</summary>
    public List<int>? GetFinishedCardLinkAttr(int roleId)
        => Profile.GetEquipedCard().GetValueOrDefault(roleId) is { } deck ? IsFitCardLinkIndex(deck) : null;

    /// <summary>Returns the completed links among those that only this hero has. They ask for certain cards in connected slots.</summary>
    public List<int> GetFinishedLinkAttrIndex(int roleId)
    {
        var links = GetCardLinkAttrsByRoleId(roleId);
        var slots = GetCardSlotInfosByRoleId(roleId);
        var cardIdsBySlot = Enumerable.Range(0, slots.Count).Select(slot => Profile.GetEquipedCardByCardPos(roleId, slot)?.cardId).ToArray();
        var completedLinks = new List<int>();
        for (var slot = 0; slot < slots.Count; slot++)
        {
            if (cardIdsBySlot[slot] is not { } cardId) continue;
            List<int> linkedCardIds = [cardId, .. slots[slot].linkCardSlotI.Select(linkedSlot => cardIdsBySlot[linkedSlot]).OfType<int>()];
            for (var link = 0; link < links.Length; link++)
            {
                if (!completedLinks.Contains(link) && IsFitCardLinkAttr(linkedCardIds, links[link].linkCardIds)) completedLinks.Add(link);
            }
        }
        return completedLinks;
    }

    public bool IsFitCardLinkAttr(List<int> equipedCardIds, LinkCardIds[] linkCardIds)
        => Array.TrueForAll(linkCardIds,
            required => equipedCardIds.Exists(card => card == required.linkCardId || card == (int)required.replaceCardId));

    public bool IsUsedCard(int cardId, int index, List<Card> usedCardList)
        => usedCardList.Exists(card => card.cardId == cardId && card.index == index);
}
