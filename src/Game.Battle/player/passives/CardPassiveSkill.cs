namespace Game.Battle;

/// <summary>Applies the passives of a hero's cards.</summary>
public static class CardPassiveSkill
{
    // This card's first passive has a stronger form for the middle of the deck.
    private const int TwoFormsCardId = 168;
    private const int PlainForm = 0;
    private const int CoreForm = 2;

    /// <summary>
    /// Sorts the cards for use. Copies of a card with the same passive count once. Cards that raise attributes come
    /// first, so that the others build on them. The best cards come last, as some passives replace each other.
    /// </summary>
    public static IEnumerable<Card> SortForUse(IEnumerable<Card> deck) => deck
        .GroupBy(static card => (card.cardId, card.skillIndex), static (_, copies) => copies.OrderByDescending(GetCoreCard).First())
        .OrderByDescending(RaisesAttributes).ThenBy(static card => card.star).ThenBy(GetCoreCard);

    public static void Init(Card card, Player player)
    {
        // A passive that can't work must not replace that of another card.
        if (PassiveOf(card) is not { } passive || !passive.CheckOwner(player.roleType) || !passive.CanTrigger(player)) return;
        passive.SetCore(GetCoreCard(card));
        if (!passive.CheckEnemySkill()) GameControl.Instance?.AddPassiveSkillForEnemy(passive);
        passive.Execute(player, null);
    }

    /// <summary>Templates of the helpers that a card summons.</summary>
    public static IEnumerable<string> HelperTemplates(Card card)
        => PassiveOf(card)?.atomicSkills.Where(static part => part.SkillEnum == AtomicSkillEnum.召唤技能12).Select(static part => part.Normal[2]) ?? [];

    /// <summary>Index of the card's passive among those that it can have.</summary>
    public static int SpecialIndex(Card card)
    {
        var hasTwoForms = card.cardId == TwoFormsCardId && (card.skillIndex is PlainForm or CoreForm);
        if (!hasTwoForms) return card.skillIndex;
        return GetCoreCard(card) ? CoreForm : PlainForm;
    }

    private static PassiveSkill? PassiveOf(Card card)
        => GameGlobal.cardDic.GetValueOrDefault(card.cardId)?.ElementAtOrDefault(SpecialIndex(card));

    /// <summary>Whether the card lies in the middle of the deck.</summary>
    public static bool GetCoreCard(Card card) => CommonMgr.mInstance.UI?.GetIsCoreCard(card) ?? false;

    private static bool RaisesAttributes(Card card)
        => PassiveOf(card)?.atomicSkills.Any(static part => part.SkillEnum is AtomicSkillEnum.属性最低增幅3 or AtomicSkillEnum.属性转换加成6) == true;
}
