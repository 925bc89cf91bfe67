namespace Game.Data;

/// <summary>
/// Fills the free slots of an entrance automatically: first with the cards that its box requires, then with the strongest available ones,
/// equipped or not.
/// </summary>
internal sealed class ExpeditionAutoFill(DataManager profile, int entrance, int slotCount, Action<string> notify)
{
    private readonly ExpeditionBoxAttr? box = profile.GetExpeditionBox(entrance);

    private List<Card> SentCards => ExpeditionCards.Of(entrance);
    private bool MeetsRequirements => ExpeditionRequirements.AreMet(box, SentCards);
    private static List<Card> AvailableCards => CardLists.Full(
        CardAndSlotAttr.全, isDescending: true, (int)CardStar.五星, includesEquipped: true, includesOnExpedition: false, isForExpedition: true);
    private List<int> FreeSlots => ExpeditionCards.FreeSlots(entrance, slotCount);

    public void Fill()
    {
        if (profile.expeditionData[entrance] is not { isExpediting: false } || FreeSlots.Count == 0) return;
        if (!MeetsRequirements)
        {
            if (!SendRequiredStars()) return;
            if (!SendRequiredCards()) return;
        }
        // Some cards may still be missing: then the other slots stay free for them.
        if (!MeetsRequirements) return;
        foreach (var (card, slot) in AvailableCards.Zip(FreeSlots)) Send(card, slot);
    }

    /// <summary>
    /// Sends the strongest cards until the box's star requirements are met. Returns false if the player's cards don't have enough stars.
    /// </summary>
    private bool SendRequiredStars()
    {
        if (box == null || ExpeditionRequirements.RequiredStars(box) is not { } requiredStars) return true;
        var sentStars = ExpeditionRequirements.StarsOf(SentCards);
        foreach (var (card, slot) in AvailableCards.Zip(FreeSlots))
        {
            // Take the highest missing grade first. Each card counts only for the grade that it was chosen for.
            var grade = requiredStars.Length - 1;
            while (grade >= 0 && requiredStars[grade] <= sentStars[grade]) grade--;
            if (grade < 0) return true;
            if (card.star < ExpeditionRequirements.MinRequiredStars + grade)
            {
                notify("条件卡牌不足");
                return false;
            }
            Send(card, slot);
            sentStars[grade]++;
        }
        return true;
    }

    /// <summary>
    /// Sends the strongest card of each required kind that is still missing. Returns false if there is no free slot for one.
    /// </summary>
    private bool SendRequiredCards()
    {
        if (box == null || MeetsRequirements) return true;
        foreach (var (condition, count) in ExpeditionRequirements.RequiredCards(box))
        {
            while (SentCards.Count(card => ExpeditionRequirements.MeetsCondition(card.cardId, condition)) < count)
            {
                if (AvailableCards.Find(card => ExpeditionRequirements.MeetsCondition(card.cardId, condition)) is not { } matchingCard)
                {
                    notify("没有限定卡");
                    break;
                }
                if (FreeSlots is not [var slot, ..])
                {
                    notify("空槽不足");
                    return false;
                }
                Send(matchingCard, slot);
            }
        }
        return true;
    }

    private void Send(Card card, int slot) => ExpeditionCards.Send(entrance, card.cardId, card.index, slot);
}
