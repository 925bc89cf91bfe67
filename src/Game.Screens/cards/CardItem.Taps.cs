namespace Game.Screens;

/// <summary>What a tap and a drag do.</summary>
public sealed partial class CardItem
{
    private static CardSlotManager Slots => CardSlotManager.Instance!;

    private IExpeditionEntrance Entrance => GetInParents<IExpeditionEntrance>(withHidden: true)!;

    public void OnClickCard()
    {
        if (isDraging || (ItemRange.IsCardBook(cardId) && !isForUpgrade)) return;
        SoundManager.self.SetEffectAC(SoundManager.self.selectSound);
        if (isSelectCardEquiped)
        {
            EquipInSlot(equipedPos);
        }
        else if (isForUpgrade)
        {
            Profile.AddCardForUpgrade(cardId, CopyIndex, equipedPos);
        }
        else if (isForPolymerization)
        {
            var screen = CardPolymerizationPanel.Instance!;
            if (!screen.IsCardCanPutOnPolymerizatePos(cardId, star, equipedPos)) return;
            screen.PutCardOnPolymerizatePos(cardId, CopyIndex, equipedPos);
            screen.RefreshCardStore(equipedPos);
        }
        else if (bubble != null)
        {
            bubble.Show(this);
            GuideToUpgrade();
        }
    }

    /// <summary>Puts the card into the first unlocked, empty slot that takes it.</summary>
    public void OnClickEquip()
    {
        var (slot, refusal) = FindSlot();
        if (refusal != null) Tip.Show(refusal);
        else if (isForExpedition) SendToExpedition(slot);
        else Profile.SetCardEquiped(HeroId, cardId, CopyIndex, slot, Issend: true);
        if (!isForExpedition) LinkTipPanel.ShowLinksOf(HeroId);
    }

    /// <summary>Finds the slot that the card would go into, or the reason why there is none.</summary>
    public (int Slot, string? Refusal) FindSlot()
    {
        if (isForExpedition)
        {
            var freeSlots = Profile.GetEmptyCardSlotIndexForExpedition(Entrance.entranceIndex, Entrance.SlotCount);
            return freeSlots.Count > 0 ? (freeSlots[0], null) : (-1, "卡槽已满");
        }
        var slotInfos = Slots.GetCardSlotInfosByRoleId(HeroId);
        var emptySlots = Profile.GetEmptyCardSlotIndex(HeroId, slotInfos.Count);
        var openSlots = Slots.GetEmptyUnLockCardSlots(HeroId, emptySlots);
        var fittingIndex = openSlots.FindIndex(slot => Slots.Accepts(slotInfos[slot], cardId));
        if (fittingIndex >= 0) return (openSlots[fittingIndex], null);
        if (openSlots.Count > 0) return (-1, "卡牌与卡槽属性不匹配，请另选卡牌");
        return (-1, emptySlots.Count > 0 ? "卡槽未解锁" : "卡槽已满");
    }

    public void OnClickUnEquip()
    {
        if (isForExpedition) RecallFromExpedition();
        else Profile.SetCardUnEquiped(Profile.GetRoleByEquipCard(cardId, CopyIndex), cardId, CopyIndex);
    }

    /// <summary>Replaces a weaker card of the deck with this one.</summary>
    public void OnClickReplace()
    {
        GetInParents<CardGroupInfo>(withHidden: true)!.ReplaceCard(this);
        LinkTipPanel.ShowLinksOf(HeroId);
    }

    /// <summary>Opens the screen where cards are drawn; closing it leads back.</summary>
    public void OnClickToGoGet() => BattleExit.OpenOutsideBattle(static () =>
    {
        UPanelManager.Instance!.HideFullScreens();
        PickBoxPanel.Show(null);
    });

    public void SetDragEquiped(int cardSlotPos)
    {
        if (isForExpedition)
        {
            SendToExpedition(cardSlotPos);
        }
        else
        {
            EquipInSlot(cardSlotPos);
            LinkTipPanel.ShowLinksOf(HeroId);
        }
        FinishDrag();
    }

    public void SetDragUnEquiped()
    {
        if (isForExpedition) RecallFromExpedition();
        else Profile.SetCardUnEquiped(HeroId, cardId, CopyIndex);
        FinishDrag();
    }

    /// <summary>Puts the card into a slot. The card there is unequipped, and so is this one from the hero who has it.</summary>
    public void EquipInSlot(int slot)
    {
        // A listener to these changes may reuse this row for another card.
        var movedCardId = cardId;
        var copyIndex = CopyIndex;
        var previousCard = Profile.GetEquipedCardByCardPos(HeroId, slot);
        if (previousCard != null) Profile.SetCardUnEquiped(HeroId, previousCard.cardId, previousCard.index);
        var owner = Profile.GetRoleByEquipCard(movedCardId, copyIndex);
        if (owner > 0) Profile.SetCardUnEquiped(owner, movedCardId, copyIndex);
        Profile.SetCardEquiped(HeroId, movedCardId, copyIndex, slot, Issend: true);
    }

    public void PushBackWithoutAnim()
    {
        Object.Hide();
        FinishDrag();
    }

    protected override void OnDropped(System.Numerics.Vector3 position) => UGameEventDispatcher.dispatcherEvent(this, new CardEndDragEvent(this));

    private void SendToExpedition(int slot) => MoveCopy(copyIndex => Profile.SetCardExpedition(Entrance.entranceIndex, cardId, copyIndex, slot));

    private void RecallFromExpedition() => MoveCopy(copyIndex => Profile.SetCardUnExpedition(Entrance.entranceIndex, cardId, copyIndex));

    private void MoveCopy(Action<int> move)
    {
        var movedCardId = cardId;
        var copyIndex = CopyIndex;
        move(copyIndex);
        // A listener may have removed the copy already, or reused this row for another card.
        if (cardId == movedCardId && index.Contains(copyIndex)) SubCardNum(copyIndex);
    }
}
