using System.Numerics;

namespace Game.Screens;

/// <summary>The cards in the slots and those that are left. Cards are sent by a tap, by dragging, or all at once with one button.</summary>
public sealed partial class ExpeditionDetailPanel
{
    private const float LandSeconds = 0.2f;
    private const float SecondsBetweenLandings = 0.12f;
    private const float LandingStartScale = 1.35f;

    public CardItem cardItem;
    public Transform cardItemParent;
    public CardBubble bubble;
    public CardSlot[] cardSlots = [];
    public SceneObject obj_empty;
    /// <summary>Dropping a card near this area takes it off the expedition.</summary>
    public Transform unUsedCardArea;
    /// <summary>How near to that area a card has to be dropped.</summary>
    public float cardDragUnExpeditionValue = 0.5f;
    /// <summary>How near to a slot a card has to be dropped.</summary>
    public float cardDargEquipedValue = 1.8f;

    public List<CardItem> cardItemLst { get; } = [];

    /// <summary>The cards that were in the slots when another screen replaced this one.</summary>
    private List<Card> rememberedCards = [];
    private float nextLandingTime;

    public void RefreshCardStore()
    {
        CardSlotManager.Instance!.RefreshCardStore(
            cardItemLst, cardItem, cardItemParent, CardAndSlotAttr.全, entranceIndex, isForExpedition: true);
        ShowEmpty();
    }

    public void HideCardInCardStore(Card card)
    {
        cardItemLst.Find(row => row.Object.ActiveSelf && row.cardId == card.cardId && row.index.Contains(card.index))?.SubCardNum(card.index);
        ShowEmpty();
    }

    public void OnClickToOneKeyExpedition()
    {
        RefreshIfChanged();
        Profile.FillExpedition(entranceIndex, SlotCount, static tip => Tip.Show(tip));
    }

    public void OnClickToGoGet() => cardItem.OnClickToGoGet();

    public void CardExpeditionEventCall(CardExpeditionEvent evt)
    {
        // The bubble offers actions that may no longer apply.
        bubble.Object.Hide();
        if (evt.isExpedition)
        {
            cardSlots[evt.card.cardPos].RefreshCardSlot();
            HideCardInCardStore(evt.card);
            AnimateLanding(cardSlots[evt.card.cardPos]);
        }
        else
        {
            RefreshSlots();
            RefreshCardStore();
        }
        RefreshByCard();
        AnimateYield();
    }

    public void CardUpgradeEventCall()
    {
        RefreshSlots();
        RefreshCardStore();
        RefreshByCard();
        AnimateYield();
    }

    public void CardEndDragEventCall(CardEndDragEvent evt)
    {
        var item = evt.cardItem;
        if (item.GetInParents<ExpeditionDetailPanel>(withHidden: true) != this) return;
        var dropPosition = item.setParentForDragItem!.dragImage!.Transform.Position;
        var isSent = Profile.IsCardExpediting(entranceIndex, item.cardId, item.CopyIndex);
        if (isSent && DistanceToStore(dropPosition) <= cardDragUnExpeditionValue)
        {
            item.SetDragUnEquiped();
            return;
        }
        var freeSlots = Profile.GetEmptyCardSlotIndexForExpedition(entranceIndex, SlotCount);
        var slotPositions = freeSlots.ConvertAll(i => new CardSlotPos(i, ToVector2(cardSlots[i].Transform.Position)));
        var slot = Profile.GetMinCardSlotIndex(slotPositions, ToVector2(dropPosition), cardDargEquipedValue);
        if (slot < 0)
        {
            item.PushBack();
            return;
        }
        // Once the card is taken off its slot, the row may show another card.
        var cardId = item.cardId;
        var copyIndex = item.CopyIndex;
        if (isSent) Profile.SetCardUnExpedition(entranceIndex, cardId, copyIndex);
        Profile.SetCardExpedition(entranceIndex, cardId, copyIndex, slot);
        item.FinishDrag();
    }

    private void RefreshSlots()
    {
        foreach (var slot in cardSlots)
        {
            Tween.KillAll(slot.cardItem.Transform);
            slot.cardItem.Transform.LocalScale = Vector3.One;
            slot.RefreshCardSlot();
        }
    }

    private void ShowEmpty()
    {
        obj_empty.SetActive(!cardItemLst.Exists(static row => row.Object.ActiveSelf));
        HighlightNextStep();
    }

    /// <summary>Animates a card that lands in its slot. Several cards land one after another.</summary>
    private void AnimateLanding(CardSlot slot)
    {
        var card = slot.cardItem.Transform;
        nextLandingTime = MathF.Max(nextLandingTime, Time.UnscaledNow);
        var delay = nextLandingTime - Time.UnscaledNow;
        nextLandingTime += SecondsBetweenLandings;
        card.LocalScale = new Vector3(LandingStartScale);
        Tween.Scale(card, Vector3.One, LandSeconds).Delayed(delay).Eased(Ease.InQuad).Unscaled();
        Tool.RunDelayed(this, static () => SoundManager.Play("journey.card"), delay + LandSeconds, isIgnoreTimeScale: true);
    }

    /// <summary>Takes the cards off an expedition that wasn't started, and remembers them in case the player comes back.</summary>
    private void LeaveEntrance()
    {
        rememberedCards = [];
        if (Data.isExpediting) return;
        rememberedCards = [.. SentCards];
        Profile.SetAllCardUnExpedition(entranceIndex);
    }

    private void ResendCards()
    {
        foreach (var card in rememberedCards)
        {
            var freeCards = Profile.GetAllCardByAllRole(CardAndSlotAttr.全,
                fromBigToSmall: true, (int)CardStar.五星, isUnEnquip: true, includeExped: false, forExpetion: true);
            var isFree = freeCards.Exists(freeCard => (freeCard.cardId, freeCard.index) == (card.cardId, card.index));
            if (isFree && !Data.isExpediting) Profile.SetCardExpedition(entranceIndex, card.cardId, card.index, card.cardPos);
        }
        rememberedCards = [];
    }

    private float DistanceToStore(Vector3 position)
    {
        var area = (UIRect)unUsedCardArea;
        var localPosition = ToVector2(area.InverseTransformPoint(position));
        var nearestPoint = Vector2.Clamp(localPosition, area.Min, area.Max);
        return Vector2.Distance(ToVector2(position), ToVector2(area.TransformPoint(new Vector3(nearestPoint, 0))));
    }

    private static Vector2 ToVector2(Vector3 position) => new(position.X, position.Y);
}
