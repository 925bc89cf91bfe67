namespace Game.Data;

/// <summary>
/// Fills the free places of an entrance automatically: first with the cards that its box requires, then with the strongest available ones,
/// equipped or not.
/// </summary>
internal sealed class ExpeditionAutoFill(DataManager profile, int entrance, int places, Action<string> tell)
{
    private readonly ExpeditionBoxAttr? box = profile.GetExpeditionBox(entrance);

    private List<Card> Sent => ExpeditionCards.Of(entrance);
    private bool IsReady => ExpeditionRequirements.AreMet(box, Sent);
    private static List<Card> AvailableCards => CardLists.Full(CardAndSlotAttr.全, true, (int)CardStar.五星, true, false, true);
    private List<int> Free => ExpeditionCards.FreeSlots(entrance, places);

    public void Fill()
    {
        if (profile.expeditionData[entrance] is not { isExpediting: false } || Free.Count == 0) return;
        if (!IsReady && !(SendStars() && SendKinds())) return;
        if (IsReady) foreach (var (card, place) in AvailableCards.Zip(Free)) Send(card, place);
    }

    /// <summary>
    /// Sends the strongest cards until the box's star requirements are met. Returns false if the player's cards don't have enough stars.
    /// </summary>
    private bool SendStars()
    {
        if (box == null || ExpeditionRequirements.StarsAsked(box) is not { } asked) return true;
        var have = ExpeditionRequirements.StarsOf(Sent);
        foreach (var (card, place) in AvailableCards.Zip(Free))
        {
            // Take the highest missing grade first. Each card counts only for the grade that it was chosen for.
            var grade = asked.Length - 1;
            while (grade >= 0 && asked[grade] <= have[grade]) grade--;
            if (grade < 0) return true;
            if (card.star < ExpeditionRequirements.MinRequiredStars + grade)
            {
                tell("条件卡牌不足");
                return false;
            }
            Send(card, place);
            have[grade]++;
        }
        return true;
    }

    /// <summary>
    /// Sends the strongest card of each required kind that is still missing. Returns false if there is no free place for one.
    /// </summary>
    private bool SendKinds()
    {
        foreach (var (asked, count) in box == null || IsReady ? [] : ExpeditionRequirements.CardsAsked(box))
        {
            while (Sent.Count(card => ExpeditionRequirements.Fits(card.cardId, asked)) < count)
            {
                if (AvailableCards.Find(card => ExpeditionRequirements.Fits(card.cardId, asked)) is not { } found)
                {
                    tell("没有限定卡");
                    break;
                }
                if (Free is not [var place, ..])
                {
                    tell("空槽不足");
                    return false;
                }
                Send(found, place);
            }
        }
        return true;
    }

    private void Send(Card card, int place) => ExpeditionCards.Send(entrance, card.cardId, card.index, place);
}
