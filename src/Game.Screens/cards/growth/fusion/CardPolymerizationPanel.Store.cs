using System.Numerics;

namespace Game.Screens;

/// <summary>Where the list of cards is: off the screen, left or right.</summary>
public enum CardStorePos { 界面外 = 0, 左边 = 1, 右边 = 2 }

/// <summary>The list of cards, which slides in on the side that is free, and cards dragged between it and the slots.</summary>
public sealed partial class CardPolymerizationPanel
{
    private const float StoreMargin = 8;
    private const float HiddenStoreMargin = 28;
    private const float HintOffset = 110;
    /// <summary>How near to a slot, and how near to the list, a card has to be dropped.</summary>
    private const float SlotDropDistance = 1.2f;
    private const float StoreDropDistance = 4;

    public UIRect cardStore;
    public Transform cardStoreBg;
    public Text txt_pick;
    public CardItem cardItem;
    public Transform cardItemParent;
    public SceneObject obj_empty;
    public SceneObject hideCardStoreBtn;
    public float cardStoreAnimTime = 0.25f;

    public List<CardItem> cardStoreItems { get; } = [];
    public CardStorePos cardStorePos { get; private set; }
    public bool isPlayingTweener { get; private set; }

    /// <summary>The list's distance from the middle when it is inside the edge of the screen, and beyond it.</summary>
    private float ShownOffset => (Rect!.Width - cardStore.Width) / 2 - StoreMargin;
    private float HiddenOffset => (Rect!.Width + cardStore.Width) / 2 + HiddenStoreMargin;

    public void RefreshCardStore(int slot)
    {
        CardSlotManager.Instance!.RefreshCardStore(
            cardStoreItems, cardItem, cardItemParent, CardAndSlotAttr.全, slot, isForPolymerization: true);
        // Cards that don't fit are darkened and moved to the end.
        bool Fits(CardItem item) => RejectionReason(item.cardId, item.star, slot) == null;
        foreach (var item in cardStoreItems.OrderByDescending(Fits))
        {
            item.IsUnfit = !Fits(item);
            item.Transform.SetAsLastSibling();
        }
        obj_empty.SetActive(!cardStoreItems.Exists(static item => item.Object.ActiveSelf));
        txt_pick.text = cardLstForPolymerization.Count == 0 ? "选一张卡" : Language.Of("选一张{0}卡", Language.Of(StarNames[Stars - 1]));
    }

    public void ShowCardStoreLeft(int slot) => ShowStore(CardStorePos.左边, slot);
    public void ShowCardStoreRight(int slot) => ShowStore(CardStorePos.右边, slot);

    public void OnClickHideCardStore()
    {
        if (!isPlayingTweener) HideStore();
    }

    /// <summary>Returns the nearest slot; of two at the same distance, the later one.</summary>
    public int GetMinDistanceCardSlot(CardItem cardItem)
        => Enumerable.Range(0, cardSlot.Length).Reverse().MinBy(slot => DistanceTo(cardItem, cardSlot[slot].Transform));

    public void CardEndDragEventCall(CardItem droppedCard)
    {
        var sourceSlot = GetCardSlotIndexInPolymerization(droppedCard);
        var nearestSlot = GetMinDistanceCardSlot(droppedCard);
        var isNear = DistanceTo(droppedCard, cardSlot[nearestSlot].Transform) <= SlotDropDistance;
        var cardId = droppedCard.cardId;
        var copyIndex = droppedCard.CopyIndex;
        if (sourceSlot < 0)
        {
            if (isNear && IsCardCanPutOnPolymerizatePos(cardId, droppedCard.star, nearestSlot))
            {
                droppedCard.PushBackWithoutAnim();
                PutCardOnPolymerizatePos(cardId, copyIndex, nearestSlot);
            }
            else
            {
                droppedCard.PushBack();
            }
        }
        else
        {
            var isOverStore = cardStorePos != CardStorePos.界面外 && DistanceTo(droppedCard, cardStore) <= StoreDropDistance;
            if (!isOverStore && isNear && nearestSlot == sourceSlot)
            {
                droppedCard.PushBack();
            }
            else
            {
                PutCardOnCardStore(droppedCard);
                droppedCard.PushBackWithoutAnim();
                if (!isOverStore && isNear) PutCardOnPolymerizatePos(cardId, copyIndex, nearestSlot);
            }
        }
        HideStore();
    }

    private void ResetStore()
    {
        Tween.KillAll(cardStore);
        cardStore.Object.Hide();
        MarkStoreHidden();
    }

    private void ShowStore(CardStorePos side, int slot)
    {
        cardStore.Object.Show();
        RefreshCardStore(slot);
        if (isPlayingTweener) return;
        foreach (var slotItem in cardSlot) slotItem.obj_open.SetActive(slotItem.cardSlotPos == slot);
        var sign = side == CardStorePos.左边 ? -1 : 1;
        Tween.KillAll(cardStore);
        cardStore.AnchoredPosition = cardStore.AnchoredPosition with { X = sign * HiddenOffset };
        // Only the background is mirrored, so that its bright corner faces the middle.
        cardStoreBg.LocalScale = new Vector3(sign, 1, 1);
        cardStorePos = side;
        isPlayingTweener = true;
        cardItemParent.Object.GetInParents<ScrollView>(withHidden: true)!.VerticalPosition = 1;
        MoveHint(-sign * HintOffset);
        Tween.AnchoredPosition(cardStore, Axis.X, sign * ShownOffset, cardStoreAnimTime).Eased(Ease.OutCubic).Unscaled().OnDone(() =>
        {
            isPlayingTweener = false;
            hideCardStoreBtn.Show();
        });
    }

    private void HideStore()
    {
        if (cardStorePos == CardStorePos.界面外) return;
        var sign = cardStorePos == CardStorePos.左边 ? -1 : 1;
        Tween.KillAll(cardStore);
        Tween.AnchoredPosition(cardStore, Axis.X, sign * HiddenOffset, cardStoreAnimTime).Eased(Ease.InCubic).Unscaled()
            .OnDone(() => cardStore.Object.Hide());
        MarkStoreHidden();
    }

    private void MarkStoreHidden()
    {
        cardStorePos = CardStorePos.界面外;
        isPlayingTweener = false;
        MoveHint(0);
        hideCardStoreBtn.Hide();
        foreach (var slotItem in cardSlot) slotItem.obj_open.Hide();
    }

    /// <summary>Moves the hint aside, so that it stays readable while the list is open.</summary>
    private void MoveHint(float x)
    {
        Tween.KillAll(txt_hint.Rect!);
        Tween.AnchoredPosition(txt_hint.Rect!, Axis.X, x, cardStoreAnimTime).Eased(Ease.OutCubic).Unscaled();
    }

    private static float DistanceTo(CardItem draggedCard, Transform target)
    {
        var offset = draggedCard.setParentForDragItem!.dragImage!.Transform.Position - target.Position;
        return new Vector2(offset.X, offset.Y).Length();
    }
}
