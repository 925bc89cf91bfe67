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
        var complete = new List<int>();
        for (var link = 0; link < CardLinkInfos.Count; link++)
        {
            var need = CardLinkInfos[link].cardRequires;
            if (need.isSpecialCondition) continue;
            var conditions = need.nomalLink.linkCardNomals;
            var candidates = equipedCard.FindAll(card => need.nomalLink.ListNeedType.Take(2).Contains(ElementOf(card.cardId)));
            if (candidates.Count < conditions.Count) continue;
            var found = conditions.Count(condition => GetCardsByCardTypeAndStar(candidates, condition.type, condition.starts) != null);
            if (found >= conditions.Count)
            {
                curDic_LinkCard[link] = [.. cards];
                complete.Add(link);
            }
            cards.Clear();
        }
        return complete;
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

    public Card? GetCardsByCardTypeAndStar(List<Card> equipedCardIds, CardAndSlotAttr cardType, int stars)
    {
        var found = equipedCardIds.Find(card => card.star >= stars && ElementOf(card.cardId) == cardType && !cards.Contains(card));
        if (found != null) cards.Add(found);
        return found;
    }

    public int GetCardByCardTypeCount(List<Card> equipedCardIds, CardAndSlotAttr cardType)
        => equipedCardIds.Count(card => ElementOf(card.cardId) == cardType);

    /// <summary>Returns the links that the hero's deck completes; null if the hero never had a card.</summary>
    public List<int>? GetFinishedCardLinkAttr(int roleId)
        => Profile.GetEquipedCard().GetValueOrDefault(roleId) is { } deck ? IsFitCardLinkIndex(deck) : null;

    /// <summary>Returns the completed links among those that only this hero has. They ask for certain cards in connected slots.</summary>
    public List<int> GetFinishedLinkAttrIndex(int roleId)
    {
        var (links, slots) = (GetCardLinkAttrsByRoleId(roleId), GetCardSlotInfosByRoleId(roleId));
        var cardAt = Enumerable.Range(0, slots.Count).Select(slot => Profile.GetEquipedCardByCardPos(roleId, slot)?.cardId).ToArray();
        var complete = new List<int>();
        for (var slot = 0; slot < slots.Count; slot++)
        {
            if (cardAt[slot] is not { } first) continue;
            List<int> group = [first, .. slots[slot].linkCardSlotI.Select(other => cardAt[other]).OfType<int>()];
            for (var link = 0; link < links.Length; link++)
            {
                if (!complete.Contains(link) && IsFitCardLinkAttr(group, links[link].linkCardIds)) complete.Add(link);
            }
        }
        return complete;
    }

    public bool IsFitCardLinkAttr(List<int> equipedCardIds, LinkCardIds[] linkCardIds)
        => Array.TrueForAll(linkCardIds, need => equipedCardIds.Exists(card => card == need.linkCardId || card == (int)need.replaceCardId));

    public bool IsUsedCard(int cardId, int index, List<Card> usedCardList)
        => usedCardList.Exists(card => card.cardId == cardId && card.index == index);
}
