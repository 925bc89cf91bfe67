namespace Game.Screens;

/// <summary>Which cards can be fused together.</summary>
public sealed partial class CardPolymerizationPanel
{
    public CardRecipes recipes;

    private PolymerizationRule[] speciualRules => recipes.speciualRules;
    /// <summary>Whether the placed cards differ in stars, which only recipes allow.</summary>
    private bool IsMixed => cardLstForPolymerization.Exists(card => card.star != Stars);

    /// <summary>A recipe that contains all placed cards, and their indices in it.</summary>
    public sealed record FitRuleClass(int ruleIndex, List<int> exceptCardIdIndexs);

    public List<FitRuleClass> GetRules_CardsFit()
    {
        var matches = new List<FitRuleClass>();
        if (cardLstForPolymerization.Count == 0) return matches;
        for (var ruleIndex = 0; ruleIndex < speciualRules.Length; ruleIndex++)
        {
            var match = new FitRuleClass(ruleIndex, []);
            if (cardLstForPolymerization.TrueForAll(card => TryAddCard(match, card.cardId))) matches.Add(match);
        }
        return matches;
    }

    /// <summary>Whether a card can be placed. If not, tells the player why.</summary>
    public bool IsCardCanPutOnPolymerizatePos(int cardId, int star, int slot)
    {
        if (RejectionReason(cardId, star, slot) is not { } reason) return true;
        Tip.Show(reason);
        return false;
    }

    private string? RejectionReason(int cardId, int star, int slot)
    {
        if (cardLstForPolymerization.Count == 0) return null;
        // A card that replaces the only one doesn't have to match it.
        if (cardLstForPolymerization is [var onlyCard] && onlyCard.cardPos == slot) return null;
        var matches = GetRules_CardsFit();
        var isInRecipe = matches.Exists(match => IndexOf(match, cardId) >= 0);
        if (isInRecipe) return null;
        if (!IsMixed) return star == Stars ? null : "星级不匹配";
        if (matches.Count == 0) return "星级不匹配";
        var isComplete = matches.TrueForAll(match => match.exceptCardIdIndexs.Count == speciualRules[match.ruleIndex].needCardIds.Length);
        return isComplete ? "可特殊融合，不可添加其它卡牌" : "特殊融合，需添加特定卡牌";
    }

    private bool TryAddCard(FitRuleClass match, int cardId)
    {
        var matchIndex = IndexOf(match, cardId);
        if (matchIndex >= 0) match.exceptCardIdIndexs.Add(matchIndex);
        return matchIndex >= 0;
    }

    /// <summary>Returns where a recipe still needs a card, or -1.</summary>
    private int IndexOf(FitRuleClass match, int cardId)
    {
        var requiredIds = speciualRules[match.ruleIndex].needCardIds;
        for (var i = 0; i < requiredIds.Length; i++)
        {
            if (requiredIds[i] == cardId && !match.exceptCardIdIndexs.Contains(i)) return i;
        }
        return -1;
    }
}
