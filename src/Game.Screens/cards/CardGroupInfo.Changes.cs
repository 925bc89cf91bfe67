using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>How the deck changes: by dragging, by a better card in the place of a weaker one, or all at once.</summary>
public sealed partial class CardGroupInfo
{
    /// <summary>A card of the deck that is let go over it is taken off.</summary>
    public Transform unUsedCardArea;
    /// <summary>How near to a slot a card has to be let go, and how near to the list.</summary>
    public float cardDargEquipedValue = 1.2f;
    public float cardDragUnEquipedValue = 4;

    /// <summary>Put on by the last press of the key.</summary>
    public List<Card> equipCards { get; } = [];
    /// <summary>For the screen around it: of many cards at once nobody else hears.</summary>
    public Action? onOneKey { get; set; }

    private int SlotCount => Slots.GetCardSlotInfosByRoleId(playerId).Count;

    /// <summary>Whether only a weaker card can make room: no empty slot is open, and one is still to come.</summary>
    public bool CheckCard(CardItem nowCard)
    {
        var empty = Profile.GetEmptyCardSlotIndex(playerId, SlotCount);
        return empty.Count > 0 && Slots.GetEmptyUnLockCardSlots(playerId, empty).Count == 0 && WeakerThan(nowCard) != null;
    }

    public void ReplaceCard(CardItem card)
    {
        if (WeakerThan(card) is { } weaker) card.PutInto(weaker.cardPos);
    }

    public void OnClickToOneKeyEquip()
    {
        if (!IsOwned) return;
        if (Profile.savePassChapterI == GrowthRooms.DeckFrom && Profile.guideCardGroup == 1)
        {
            OnClickToCardInfo();
            Profile.guideCardGroup = 2;
        }
        equipCards.Clear();
        foreach (var card in DeckPlan.Of(playerId))
        {
            if (Profile.GetEquipedCardByCardPos(playerId, card.cardPos) is { } worn) Profile.SetCardUnEquiped(playerId, worn.cardId, worn.index);
            Profile.SetCardEquiped(playerId, card.cardId, card.index, card.cardPos, false);
            equipCards.Add(card);
        }
        OneKeyRefresh();
        if (equipCards.Count > 0) StartRoutine(waitShowPropty());
        else Tip.Show("没有更合适的卡牌了");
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
        ShowFigurePanel.ShowFightValue(playerId, 0);
    }

    /// <summary>The links that are complete, the power, and what the new cards give together.</summary>
    private IEnumerator waitShowPropty()
    {
        if (LinkTipPanel.ShowLinksOf(playerId)) yield return Wait.RealSeconds(2);
        ShowFigurePanel.ShowFightValue(playerId, 0);
        yield return Wait.RealSeconds(1);
        var sums = equipCards.SelectMany(CardWords.AttrsOf).GroupBy(static attr => attr.attrEnum)
            .Select(static attr => new CardAttr(attr.Key, attr.Sum(static part => part.value))).ToList();
        ShowFigurePanel.ShowOnlyPropty(Profile.GetCardAttrString(sums, Gain, Gain, true));
    }

    private Card? WeakerThan(CardItem item)
    {
        var (rules, card) = (Slots.GetCardSlotInfosByRoleId(playerId), item.Card);
        return Profile.GetEquipCardSlotIndex(playerId, rules.Count).Where(slot => Slots.Takes(rules[slot], item.cardId))
            .Select(slot => Profile.GetEquipedCardByCardPos(playerId, slot)!).FirstOrDefault(worn => CardSlotManager.Beats(card, worn));
    }

    private void Drop(CardItem item)
    {
        // What an earlier change still has to tell is over.
        StopAllRoutines();
        var at = Flat(item.setParentForDragItem!.dragImage!.Transform.Position);
        var isMoved = Profile.IsCardEquiped(item.cardId, item.Copy, playerId);
        if (isMoved && Vector2.Distance(at, Flat(unUsedCardArea.Position)) <= cardDragUnEquipedValue) item.SetDragUnEquiped();
        else if (Nearest(Profile.GetEmptyCardSlotIndex(playerId, SlotCount), at) is >= 0 and var empty) DropInto(item, empty);
        else if (!isMoved && Nearest(Profile.GetEquipCardSlotIndex(playerId, SlotCount), at) is >= 0 and var taken) DropOver(item, taken);
        else item.PushBack();
    }

    private void DropInto(CardItem item, int slot)
    {
        if (Refusal(item, slot) is { } refusal)
        {
            item.PushBack();
            Tip.Show(refusal);
            return;
        }
        item.SetDragEquiped(slot);
    }

    /// <summary>Only a better card takes the place of another.</summary>
    private void DropOver(CardItem item, int slot)
    {
        var isBetter = CardSlotManager.Beats(item.Card, Profile.GetEquipedCardByCardPos(playerId, slot)!);
        if (isBetter && Refusal(item, slot) == null) item.SetDragEquiped(slot);
        else item.PushBack();
    }

    private string? Refusal(CardItem item, int slot) => cardSlotLst[slot].IsLocked ? "卡槽未解锁"
        : Slots.Takes(Slots.GetCardSlotInfosByRoleId(playerId)[slot], item.cardId) ? null : "属性不符";

    private int Nearest(List<int> slots, Vector2 place) => Profile.GetMinCardSlotIndex(
        slots.ConvertAll(slot => new CardSlotPos(slot, Flat(cardSlotLst[slot].Transform.Position))), place, cardDargEquipedValue);

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
