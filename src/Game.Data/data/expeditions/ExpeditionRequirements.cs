namespace Game.Data;

/// <summary>The requirements that the box of an expedition sets for the cards that are sent.</summary>
public static class ExpeditionRequirements
{
    internal const int MinRequiredStars = (int)CardStar.三星;
    private const int GradeCount = (int)CardStar.五星 - MinRequiredStars + 1;

    private static readonly Dictionary<ExpeditionCardCondition, CardAndSlotAttr> Elements = new()
    {
        [ExpeditionCardCondition.光] = CardAndSlotAttr.光, [ExpeditionCardCondition.暗] = CardAndSlotAttr.暗,
        [ExpeditionCardCondition.风] = CardAndSlotAttr.风, [ExpeditionCardCondition.火] = CardAndSlotAttr.火,
        [ExpeditionCardCondition.水] = CardAndSlotAttr.水, [ExpeditionCardCondition.土] = CardAndSlotAttr.土,
    };

    /// <summary>The second card of each hero, which meets the requirement as well.</summary>
    private static readonly Dictionary<ExpeditionCardCondition, int> AlternativeCards = new()
    {
        [ExpeditionCardCondition.瓦伦卡] = 161, [ExpeditionCardCondition.菲洛特卡] = 154, [ExpeditionCardCondition.塞尔卡] = 158,
        [ExpeditionCardCondition.薇丝卡] = 159, [ExpeditionCardCondition.琉瑟卡] = 160, [ExpeditionCardCondition.芮珂卡] = 172,
        [ExpeditionCardCondition.渥铎卡] = 171, [ExpeditionCardCondition.罗克卡] = 0,
    };

    public static bool IsElement(ExpeditionCardCondition condition) => Elements.ContainsKey(condition);
    public static bool IsCard(ExpeditionCardCondition condition) => AlternativeCards.ContainsKey(condition);

    public static bool MeetsCondition(int cardId, ExpeditionCardCondition condition)
    {
        if (Elements.TryGetValue(condition, out var element)) return UDataManager.GetValueById<UDataItem>(cardId)?.cardType == (int)element;
        if (!AlternativeCards.TryGetValue(condition, out var alternativeCard)) return false;
        return cardId == (int)condition || cardId == alternativeCard;
    }

    /// <summary>How many cards of at least three, four and five stars are required; null if none are.</summary>
    internal static int[]? RequiredStars(ExpeditionBoxAttr box)
    {
        var stars = box.cardStarCondition;
        if (stars.Length == 0 || stars.Contains(ExpeditionCardStarCondition.无)) return null;
        return [.. Enumerable.Range(1, GradeCount).Select(grade => stars.Count(condition => (int)condition == grade))];
    }

    /// <summary>How many of these cards have at least three, four and five stars.</summary>
    internal static int[] StarsOf(List<Card> cards)
        => [.. Enumerable.Range(MinRequiredStars, GradeCount).Select(stars => cards.Count(card => card.star >= stars))];

    /// <summary>Each required kind of card and the number required. Unknown conditions are ignored.</summary>
    internal static List<(ExpeditionCardCondition Condition, int Count)> RequiredCards(ExpeditionBoxAttr box)
    {
        if (box.cardCondition.Contains(ExpeditionCardCondition.无)) return [];
        return
        [
            .. box.cardCondition.Where(static condition => IsElement(condition) || IsCard(condition))
                .CountBy(static condition => condition).Select(static kind => (kind.Key, kind.Value)),
        ];
    }

    /// <summary>Null if no stars are required.</summary>
    public static bool? AreStarsMet(ExpeditionBoxAttr? box, List<Card> cards)
    {
        if (box == null || RequiredStars(box) is not { } requiredStars) return null;
        return requiredStars.Zip(StarsOf(cards)).All(static grade => grade.Second >= grade.First);
    }

    /// <summary>Null if no kinds of cards are required.</summary>
    public static bool? AreCardsMet(ExpeditionBoxAttr? box, List<Card> cards)
    {
        if (box == null || box.cardCondition.Length == 0 || box.cardCondition.Contains(ExpeditionCardCondition.无)) return null;
        return RequiredCards(box).TrueForAll(kind => cards.Count(card => MeetsCondition(card.cardId, kind.Condition)) >= kind.Count);
    }

    public static bool AreMet(ExpeditionBoxAttr? box, List<Card> cards) => (AreStarsMet(box, cards) ?? true) && (AreCardsMet(box, cards) ?? true);
}
