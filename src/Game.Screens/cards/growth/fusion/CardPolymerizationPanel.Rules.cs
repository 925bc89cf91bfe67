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
        var fits = new List<FitRuleClass>();
        if (cardLstForPolymerization.Count == 0) return fits;
        for (var rule = 0; rule < speciualRules.Length; rule++)
        {
            var found = new FitRuleClass(rule, []);
            if (cardLstForPolymerization.TrueForAll(card => Take(found, card.cardId))) fits.Add(found);
        }
        return fits;
    }

    /// <summary>Whether a card can be placed. If not, tells the player why.</summary>
    public bool IsCardCanPutOnPolymerizatePos(int cardId, int star, int pos)
    {
        if (RejectionReason(cardId, star, pos) is not { } reason) return true;
        Tip.Show(reason);
        return false;
    }

    private string? RejectionReason(int cardId, int star, int pos)
    {
        if (cardLstForPolymerization.Count == 0 || cardLstForPolymerization is [var only] && only.cardPos == pos) return null;
        var fits = GetRules_CardsFit();
        var completes = fits.Exists(fit => IndexOf(fit, cardId) >= 0);
        if (completes || !IsMixed && star == Stars) return null;
        if (!IsMixed || fits.Count == 0) return "星级不匹配";
        var isComplete = fits.TrueForAll(fit => fit.exceptCardIdIndexs.Count == speciualRules[fit.ruleIndex].needCardIds.Length);
        return isComplete ? "可特殊融合，不可添加其它卡牌" : "特殊融合，需添加特定卡牌";
    }

    private bool Take(FitRuleClass fit, int cardId)
    {
        var at = IndexOf(fit, cardId);
        if (at >= 0) fit.exceptCardIdIndexs.Add(at);
        return at >= 0;
    }

    private int IndexOf(FitRuleClass fit, int cardId)
    {
        var needs = speciualRules[fit.ruleIndex].needCardIds;
        return Enumerable.Range(0, needs.Length).Where(i => needs[i] == cardId && !fit.exceptCardIdIndexs.Contains(i)).DefaultIfEmpty(-1).First();
    }
}
