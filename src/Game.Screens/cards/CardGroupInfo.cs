namespace Game;

/// <summary>The editor of a hero's deck: his slots, and all cards that the player has.</summary>
public sealed class CardGroupInfo : Component
{
    public CardSlot cardSlot;
    public Transform usedCardArea;
    public CardItem cardItem;
    public Transform cardItemParent;
    public SceneObject obj_oneKeyRedPoint;

    public int playerId { get; private set; }
    public List<CardSlot> cardSlotLst { get; } = [];
    public List<CardItem> cardItemLst { get; } = [];

    private static DataManager Profile => DataManager.Instance;
    private static CardSlotManager Slots => CardSlotManager.Instance!;

    /// <summary>Shows the current hero.</summary>
    public void RefreshPanel()
    {
        playerId = (int)Profile.CurPlayerId;
        RefreshCardSlots();
        RefreshCardStore();
        RefreshRedPoint();
        ShowFigurePanel.RefreshFightValue(playerId);
    }

    public void RefreshCardSlots()
    {
        var rules = Slots.GetCardSlotInfosByRoleId(playerId);
        cardSlotLst.Fill(cardSlot, usedCardArea, rules.Index(), static (slot, rule) => slot.Init(rule.Index, rule.Item.type, rule.Item.unLockLevel));
    }

    public void RefreshCardStore() => Slots.RefreshGroupInfo(cardItemLst, cardItem, cardItemParent);

    public void RefreshRedPoint() => obj_oneKeyRedPoint.SetActive(Slots.IsCanEquipCard(playerId));

    /// <summary>Fills the open slots with the best cards that fit; when all are full, exchanges what is weaker than a free card.</summary>
    public void OnClickToOneKeyEquip()
    {
        var rules = Slots.GetCardSlotInfosByRoleId(playerId);
        var open = Slots.GetEmptyUnLockCardSlots(playerId, Profile.GetEmptyCardSlotIndex(playerId, rules.Count));
        Card? last = null;
        foreach (var slot in open.Count > 0 ? open : Profile.GetEquipCardSlotIndex(playerId, rules.Count))
        {
            var worn = Profile.GetEquipedCardByCardPos(playerId, slot);
            var best = Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true)
                .Find(card => Slots.Takes(rules[slot], card.cardId) && (worn == null || IsBetter(card, worn)));
            if (best == null) continue;
            if (worn != null) Profile.SetCardUnEquiped(playerId, worn.cardId, worn.index);
            Profile.SetCardEquiped(playerId, best.cardId, best.index, slot, false);
            last = best;
        }
        if (last != null) UGameEventDispatcher.dispatcherEvent(this, new CardEquipedEvent(true, true, last));
    }

    protected override void OnEnabled() => this.Listen(CardEquipedEvent.CARD_EQUIPED_EVENT, () =>
    {
        RefreshCardSlots();
        RefreshCardStore();
        RefreshRedPoint();
        ShowFigurePanel.ShowFightValue(playerId, 0);
    });

    private static bool IsBetter(Card card, Card than) => (card.star, card.level).CompareTo((than.star, than.level)) > 0;
}
