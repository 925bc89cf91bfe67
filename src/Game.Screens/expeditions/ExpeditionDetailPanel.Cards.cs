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
    public float cardDragUnExpeditionValue = 0.5f;
    public float cardDargEquipedValue = 1.8f;

    public List<CardItem> cardItemLst { get; } = [];

    /// <summary>The cards that were in the slots when another screen replaced this one.</summary>
    private List<Card> left = [];
    private float nextLanding;

    public void RefreshCardStore()
    {
        CardSlotManager.Instance!.RefreshCardStore(cardItemLst, cardItem, cardItemParent, CardAndSlotAttr.全, entranceIndex, false, false, false, true, 5);
        ShowEmpty();
    }

    public void HideCardInCardStore(Card card)
    {
        cardItemLst.Find(row => row.Object.ActiveSelf && row.cardId == card.cardId && row.index.Contains(card.index))?.SubCardNum(card.index);
        ShowEmpty();
    }

    public void OnClickToOneKeyExpedition()
    {
        HasChanged();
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
            Land(cardSlots[evt.card.cardPos]);
        }
        else
        {
            RefreshSlots();
            RefreshCardStore();
        }
        RefreshByCard();
        RollYield();
    }

    public void CardUpgradeEventCall()
    {
        RefreshSlots();
        RefreshCardStore();
        RefreshByCard();
        RollYield();
    }

    public void CardEndDragEventCall(CardEndDragEvent evt)
    {
        var item = evt.cardItem;
        if (item.GetInParents<ExpeditionDetailPanel>(true) != this) return;
        var place = item.setParentForDragItem!.dragImage!.Transform.Position;
        var isSent = Profile.IsCardExpediting(entranceIndex, item.cardId, item.Copy);
        if (isSent && DistanceToStore(place) <= cardDragUnExpeditionValue)
        {
            item.SetDragUnEquiped();
            return;
        }
        var free = Profile.GetEmptyCardSlotIndexForExpedition(entranceIndex, SlotCount);
        var slots = free.ConvertAll(i => new CardSlotPos(i, Flat(cardSlots[i].Transform.Position)));
        var slot = Profile.GetMinCardSlotIndex(slots, Flat(place), cardDargEquipedValue);
        if (slot < 0)
        {
            item.PushBack();
            return;
        }
        // Once the card is taken off its slot, the row may show another card.
        var (card, copy) = (item.cardId, item.Copy);
        if (isSent) Profile.SetCardUnExpedition(entranceIndex, card, copy);
        Profile.SetCardExpedition(entranceIndex, card, copy, slot);
        item.Land();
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
        ShowNext();
    }

    /// <summary>Animates a card that lands in its slot. Several cards land one after another.</summary>
    private void Land(CardSlot slot)
    {
        var card = slot.cardItem.Transform;
        nextLanding = MathF.Max(nextLanding, Time.UnscaledNow);
        var delay = nextLanding - Time.UnscaledNow;
        nextLanding += SecondsBetweenLandings;
        card.LocalScale = new Vector3(LandingStartScale);
        Tween.Scale(card, Vector3.One, LandSeconds).Delayed(delay).Eased(Ease.InQuad).Unscaled();
        Tool.RunDelayed(this, static () => SoundManager.Play("journey.card"), delay + LandSeconds, true);
    }

    /// <summary>Takes the cards off an expedition that wasn't started, and remembers them in case the player comes back.</summary>
    private void LeaveEntrance()
    {
        left = [];
        if (Data.isExpediting) return;
        left = [.. Sent];
        Profile.SetAllCardUnExpedition(entranceIndex);
    }

    private void ResendCards()
    {
        foreach (var card in left)
        {
            var isFree = Profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, 5, true, false, true)
                .Exists(home => (home.cardId, home.index) == (card.cardId, card.index));
            if (isFree && !Data.isExpediting) Profile.SetCardExpedition(entranceIndex, card.cardId, card.index, card.cardPos);
        }
        left = [];
    }

    private float DistanceToStore(Vector3 place)
    {
        var area = (UIRect)unUsedCardArea;
        var at = Flat(area.InverseTransformPoint(place));
        var nearest = Vector2.Clamp(at, area.Min, area.Max);
        return Vector2.Distance(Flat(place), Flat(area.TransformPoint(new Vector3(nearest, 0))));
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
