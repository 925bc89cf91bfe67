namespace Game;

/// <summary>Gives a hero what his cards can do.</summary>
public static class CardPassiveSkill
{
    // This card's first passive has a stronger form for the middle of the deck.
    private const int TwoFormsCard = 168;
    private const int PlainForm = 0;
    private const int CoreForm = 2;

    /// <summary>
    /// Each card once, however many copies lie in the deck. Raised attributes come first, so that they count everywhere; the best cards
    /// last, as some passives replace each other.
    /// </summary>
    public static IEnumerable<Card> InOrder(IEnumerable<Card> deck) => deck
        .GroupBy(static card => card.cardId, static (_, copies) => copies.OrderByDescending(IsCore).First())
        .OrderByDescending(RaisesAttributes).ThenBy(static card => card.star).ThenBy(IsCore);

    public static void Init(Card card, Player player)
    {
        if (Picked(card) is not { } passive || !passive.CheckOwner(player.roleType)) return;
        passive.SetCore(IsCore(card));
        if (!passive.CheckEnemySkill()) GameControl.Instance?.AddPassiveSkillForEnemy(passive);
        passive.Execute(player, null);
    }

    private static PassiveSkill? Picked(Card card)
    {
        var index = card.skillIndex;
        if (card.cardId == TwoFormsCard && index is PlainForm or CoreForm) index = IsCore(card) ? CoreForm : PlainForm;
        return GameGlobal.cardDic.GetValueOrDefault(card.cardId)?.ElementAtOrDefault(index);
    }

    private static bool IsCore(Card card) => CommonMgr.mInstance.UI?.GetIsCoreCard(card) ?? false;

    private static bool RaisesAttributes(Card card)
        => Picked(card) is { } passive && Array.Exists(passive.atomicSkills, static part => part.SkillEnum is AtomicSkillEnum.属性最低增幅3 or AtomicSkillEnum.属性转换加成6);
}
