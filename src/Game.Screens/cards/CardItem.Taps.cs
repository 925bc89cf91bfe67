namespace Game.Screens;

/// <summary>What a tap and a drag do.</summary>
public sealed partial class CardItem
{
    private static CardSlotManager Slots => CardSlotManager.Instance!;

    private IExpeditionEntrance Entrance => GetInParents<IExpeditionEntrance>(true)!;

    public void OnClickCard()
    {
        if (isDraging || (ItemRange.IsCardBook(cardId) && !isForUpgrade)) return;
        SoundManager.self.SetEffectAC(SoundManager.self.selectSound);
        if (isSelectCardEquiped) PutInto(equipedPos);
        else if (isForUpgrade) Profile.AddCardForUpgrade(cardId, Copy, equipedPos);
        else if (isForPolymerization)
        {
            var screen = CardPolymerizationPanel.Instance!;
            if (!screen.IsCardCanPutOnPolymerizatePos(cardId, star, equipedPos)) return;
            screen.PutCardOnPolymerizatePos(cardId, Copy, equipedPos);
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
        else if (isForExpedition) SendTo(slot);
        else Profile.SetCardEquiped(Hero, cardId, Copy, slot, true);
        if (!isForExpedition) LinkTipPanel.ShowLinksOf(Hero);
    }

    /// <summary>Finds the slot that the card would go into, or the reason why there is none.</summary>
    public (int Slot, string? Refusal) FindSlot()
    {
        if (isForExpedition)
        {
            return Profile.GetEmptyCardSlotIndexForExpedition(Entrance.entranceIndex, Entrance.SlotCount) is [var free, ..] ? (free, null) : (-1, "卡槽已满");
        }
        var rules = Slots.GetCardSlotInfosByRoleId(Hero);
        var empty = Profile.GetEmptyCardSlotIndex(Hero, rules.Count);
        var open = Slots.GetEmptyUnLockCardSlots(Hero, empty);
        var fitting = open.FindIndex(slot => Slots.Takes(rules[slot], cardId));
        if (fitting >= 0) return (open[fitting], null);
        return (-1, open.Count > 0 ? "卡牌与卡槽属性不匹配，请另选卡牌" : empty.Count > 0 ? "卡槽未解锁" : "卡槽已满");
    }

    public void OnClickUnEquip()
    {
        if (isForExpedition) RecallCard();
        else Profile.SetCardUnEquiped(Profile.GetRoleByEquipCard(cardId, Copy), cardId, Copy);
    }

    /// <summary>Puts the card in the place of a weaker one.</summary>
    public void OnClickReplace()
    {
        GetInParents<CardGroupInfo>(true)!.ReplaceCard(this);
        LinkTipPanel.ShowLinksOf(Hero);
    }

    /// <summary>Opens the screen where cards are drawn; closing it leads back.</summary>
    public void OnClickToGoGet() => BattleExit.Enter(static () =>
    {
        UPanelManager.Instance!.HideFullScreens();
        PickBoxPanel.Show(null);
    });

    public void SetDragEquiped(int cardSlotPos)
    {
        if (isForExpedition) SendTo(cardSlotPos);
        else
        {
            PutInto(cardSlotPos);
            LinkTipPanel.ShowLinksOf(Hero);
        }
        Land();
    }

    public void SetDragUnEquiped()
    {
        if (isForExpedition) RecallCard();
        else Profile.SetCardUnEquiped(Hero, cardId, Copy);
        Land();
    }

    /// <summary>Puts the card into a slot. The card there is unequipped, and so is this one from the hero who has it.</summary>
    public void PutInto(int slot)
    {
        // A listener to these changes may reuse this row for another card.
        var (card, copy) = (cardId, Copy);
        if (Profile.GetEquipedCardByCardPos(Hero, slot) is { } old) Profile.SetCardUnEquiped(Hero, old.cardId, old.index);
        if (Profile.GetRoleByEquipCard(card, copy) is > 0 and var owner) Profile.SetCardUnEquiped(owner, card, copy);
        Profile.SetCardEquiped(Hero, card, copy, slot, true);
    }

    public void PushBackWithoutAnim()
    {
        Object.Hide();
        Land();
    }

    protected override void Drop(System.Numerics.Vector3 place) => UGameEventDispatcher.dispatcherEvent(this, new CardEndDragEvent(this));

    private void SendTo(int place) => GoAway(copy => Profile.SetCardExpedition(Entrance.entranceIndex, cardId, copy, place));

    private void RecallCard() => GoAway(copy => Profile.SetCardUnExpedition(Entrance.entranceIndex, cardId, copy));

    private void GoAway(Action<int> go)
    {
        var (card, copy) = (cardId, Copy);
        go(copy);
        if (cardId == card && index.Contains(copy)) SubCardNum(copy);
    }
}
