using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>How the deck changes: by dragging, by replacing a weaker card, or all at once.</summary>
public sealed partial class CardGroupInfo
{
    /// <summary>Cards of the deck that are dropped here are unequipped.</summary>
    public Transform unUsedCardArea;
    /// <summary>How near to a slot a card has to be dropped to be equipped.</summary>
    public float cardDargEquipedValue = 1.2f;
    /// <summary>How near to <see cref="unUsedCardArea"/> a card has to be dropped to be unequipped.</summary>
    public float cardDragUnEquipedValue = 4;

    /// <summary>The cards equipped by the last use of the one-key button.</summary>
    public List<Card> equipCards { get; } = [];
    /// <summary>Called after the one-key buttons, which don't send an event for each card.</summary>
    public Action? onOneKey { get; set; }

    private int SlotCount => Slots.GetCardSlotInfosByRoleId(playerId).Count;
    /// <summary>The unlocked slots without a card.</summary>
    private List<int> EmptyUnlockedSlots => Slots.GetEmptyUnLockCardSlots(playerId, Profile.GetEmptyCardSlotIndex(playerId, SlotCount));

    /// <summary>Whether the card can only replace a weaker one: no unlocked slot is empty, but there are locked ones.</summary>
    public bool CheckCard(CardItem card)
        => Profile.GetEmptyCardSlotIndex(playerId, SlotCount).Count > 0 && EmptyUnlockedSlots.Count == 0 && FindWeakerCard(card) != null;

    public void ReplaceCard(CardItem card)
    {
        if (FindWeakerCard(card) is { } weakerCard) card.EquipInSlot(weakerCard.cardPos);
    }

    public void OnClickToOneKeyEquip()
    {
        if (!IsOwned) return;
        if (Profile.savePassChapterI == FeatureUnlocks.DeckStage && Profile.guideCardGroup == DeckTutorial.EquipBest)
        {
            OnClickToCardInfo();
            Profile.guideCardGroup = DeckTutorial.SelectCard;
        }
        equipCards.Clear();
        foreach (var card in DeckPlan.Of(playerId))
        {
            var oldCard = Profile.GetEquipedCardByCardPos(playerId, card.cardPos);
            if (oldCard != null) Profile.SetCardUnEquiped(playerId, oldCard.cardId, oldCard.index);
            Profile.SetCardEquiped(playerId, card.cardId, card.index, card.cardPos, Issend: false);
            equipCards.Add(card);
        }
        OneKeyRefresh();
        if (equipCards.Count > 0) StartRoutine(waitShowPropty());
        else Tip.Show(EmptyUnlockedSlots.Count > 0 ? "没有适合空卡槽的卡牌" : "没有更合适的卡牌了");
    }

    public void OnClickToOneKeyUnEquip()
    {
        if (IsOwned) Profile.SetAllCardUnEquiped(playerId);
        OneKeyRefresh();
    }

    private void OneKeyRefresh()
    {
        StopAllRoutines();
        Refresh();
        onOneKey?.Invoke();
        ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
    }

    /// <summary>Shows the completed links, then the power, then the sum of what the new cards add.</summary>
    private IEnumerator waitShowPropty()
    {
        if (LinkTipPanel.ShowLinksOf(playerId)) yield return Wait.RealSeconds(2);
        ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
        yield return Wait.RealSeconds(1);
        var totals = equipCards.SelectMany(CardWords.AttrsOf).GroupBy(static attr => attr.attrEnum)
            .Select(static group => new CardAttr(group.Key, group.Sum(static attr => attr.value))).ToList();
        ShowFigurePanel.ShowOnlyPropty(Profile.GetCardAttrString(totals, GainColor, GainColor, isAdd: true));
    }

    private Card? FindWeakerCard(CardItem item)
    {
        var slotInfos = Slots.GetCardSlotInfosByRoleId(playerId);
        var card = item.Card;
        return Profile.GetEquipCardSlotIndex(playerId, slotInfos.Count)
            .Where(slot => Slots.Accepts(slotInfos[slot], item.cardId))
            .Select(slot => Profile.GetEquipedCardByCardPos(playerId, slot)!)
            .FirstOrDefault(equippedCard => CardSlotManager.Beats(card, equippedCard));
    }

    private void DropCard(CardItem item)
    {
        // Cancel the texts that an earlier change still has to show.
        StopAllRoutines();
        var position = ToVector2(item.setParentForDragItem!.dragImage!.Transform.Position);
        var isInDeck = Profile.IsCardEquiped(item.cardId, item.CopyIndex, playerId);
        if (isInDeck && Vector2.Distance(position, ToVector2(unUsedCardArea.Position)) <= cardDragUnEquipedValue)
        {
            item.SetDragUnEquiped();
            return;
        }
        var emptySlot = NearestSlot(Profile.GetEmptyCardSlotIndex(playerId, SlotCount), position);
        if (emptySlot >= 0)
        {
            DropIntoSlot(item, emptySlot);
            return;
        }
        // A card of the deck can only move to an empty slot.
        var usedSlot = isInDeck ? -1 : NearestSlot(Profile.GetEquipCardSlotIndex(playerId, SlotCount), position);
        if (usedSlot >= 0) ReplaceIfBetter(item, usedSlot);
        else item.PushBack();
    }

    private void DropIntoSlot(CardItem item, int slot)
    {
        if (RejectionReason(item, slot) is { } refusal)
        {
            item.PushBack();
            Tip.Show(refusal);
            return;
        }
        item.SetDragEquiped(slot);
    }

    /// <summary>Replaces the card in the slot, but only with a better one.</summary>
    private void ReplaceIfBetter(CardItem item, int slot)
    {
        var isBetter = CardSlotManager.Beats(item.Card, Profile.GetEquipedCardByCardPos(playerId, slot)!);
        if (isBetter && RejectionReason(item, slot) == null) item.SetDragEquiped(slot);
        else item.PushBack();
    }

    private string? RejectionReason(CardItem item, int slot)
    {
        if (cardSlotLst[slot].IsLocked) return "卡槽未解锁";
        return Slots.Accepts(Slots.GetCardSlotInfosByRoleId(playerId)[slot], item.cardId) ? null : "属性不符";
    }

    /// <summary>Returns the nearest of the given slots, or -1 if none is near enough.</summary>
    private int NearestSlot(List<int> slots, Vector2 position) => Profile.GetMinCardSlotIndex(
        slots.ConvertAll(slot => new CardSlotPos(slot, ToVector2(cardSlotLst[slot].Transform.Position))), position, cardDargEquipedValue);

    private static Vector2 ToVector2(Vector3 position) => new(position.X, position.Y);
}
