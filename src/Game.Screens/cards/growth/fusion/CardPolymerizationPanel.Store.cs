using System.Numerics;

namespace Game.Screens;

/// <summary>Where the list of cards is: off the screen, left or right.</summary>
public enum CardStorePos { 界面外 = 0, 左边 = 1, 右边 = 2 }

/// <summary>The list of cards, which slides in on the side that is free, and cards dragged between it and the places.</summary>
public sealed partial class CardPolymerizationPanel
{
    private const float StoreMargin = 8;
    private const float HiddenStoreMargin = 28;
    private const float HintAside = 110;
    /// <summary>How near to a place, and how near to the list, a card has to be dropped.</summary>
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

    public void RefreshCardStore(int pos)
    {
        CardSlotManager.Instance!.RefreshCardStore(cardStoreItems, cardItem, cardItemParent, CardAndSlotAttr.全, pos, false, false, true, false, TopStars);
        // Cards that don't fit are darkened and moved to the end.
        bool Fits(CardItem item) => RejectionReason(item.cardId, item.star, pos) == null;
        foreach (var item in cardStoreItems.OrderByDescending(Fits))
        {
            item.IsUnfit = !Fits(item);
            item.Transform.SetAsLastSibling();
        }
        obj_empty.SetActive(!cardStoreItems.Exists(static item => item.Object.ActiveSelf));
        txt_pick.text = cardLstForPolymerization.Count == 0 ? "选一张卡" : Language.Of("选一张{0}卡", Language.Of(StarWords[Stars - 1]));
    }

    public void ShowCardStoreLeft(int pos) => ShowStore(CardStorePos.左边, pos);
    public void ShowCardStoreRight(int pos) => ShowStore(CardStorePos.右边, pos);

    public void OnClickHideCardStore()
    {
        if (!isPlayingTweener) HideStore();
    }

    /// <summary>Returns the nearest place; of two at the same distance, the later one.</summary>
    public int GetMinDistanceCardSlot(CardItem cardItem)
        => Enumerable.Range(0, cardSlot.Length).Reverse().MinBy(place => DistanceTo(cardItem, cardSlot[place].Transform));

    public void CardEndDragEventCall(CardItem dropped)
    {
        var (from, nearest) = (GetCardSlotIndexInPolymerization(dropped), GetMinDistanceCardSlot(dropped));
        var isNear = DistanceTo(dropped, cardSlot[nearest].Transform) <= SlotDropDistance;
        var (card, copy) = (dropped.cardId, dropped.Copy);
        if (from < 0)
        {
            if (!isNear || !IsCardCanPutOnPolymerizatePos(card, dropped.star, nearest)) dropped.PushBack();
            else
            {
                dropped.PushBackWithoutAnim();
                PutCardOnPolymerizatePos(card, copy, nearest);
            }
        }
        else
        {
            var isOverStore = cardStorePos != CardStorePos.界面外 && DistanceTo(dropped, cardStore) <= StoreDropDistance;
            if (!isOverStore && isNear && nearest == from) dropped.PushBack();
            else
            {
                PutCardOnCardStore(dropped);
                dropped.PushBackWithoutAnim();
                if (!isOverStore && isNear) PutCardOnPolymerizatePos(card, copy, nearest);
            }
        }
        HideStore();
    }

    /// <summary>The list's distance from the middle when it is inside the edge of the screen, and beyond it.</summary>
    private float Inside => (Rect!.Width - cardStore.Width) / 2 - StoreMargin;
    private float Outside => (Rect!.Width + cardStore.Width) / 2 + HiddenStoreMargin;

    private void ResetStore()
    {
        Tween.KillAll(cardStore);
        cardStore.Object.Hide();
        EndStore();
    }

    private void ShowStore(CardStorePos side, int pos)
    {
        cardStore.Object.Show();
        RefreshCardStore(pos);
        if (isPlayingTweener) return;
        foreach (var place in cardSlot) place.obj_open.SetActive(place.cardSlotPos == pos);
        var sign = side == CardStorePos.左边 ? -1 : 1;
        Tween.KillAll(cardStore);
        cardStore.AnchoredPosition = cardStore.AnchoredPosition with { X = sign * Outside };
        // Only the background is mirrored, so that its bright corner faces the middle.
        cardStoreBg.LocalScale = new Vector3(sign, 1, 1);
        cardStorePos = side;
        isPlayingTweener = true;
        cardItemParent.Object.GetInParents<ScrollView>(true)!.VerticalPosition = 1;
        MoveHint(-sign * HintAside);
        Tween.Anchored(cardStore, Axis.X, sign * Inside, cardStoreAnimTime).Eased(Ease.OutCubic).Unscaled().OnDone(() =>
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
        Tween.Anchored(cardStore, Axis.X, sign * Outside, cardStoreAnimTime).Eased(Ease.InCubic).Unscaled().OnDone(() => cardStore.Object.Hide());
        EndStore();
    }

    private void EndStore()
    {
        cardStorePos = CardStorePos.界面外;
        isPlayingTweener = false;
        MoveHint(0);
        hideCardStoreBtn.Hide();
        foreach (var place in cardSlot) place.obj_open.Hide();
    }

    /// <summary>Moves the hint aside, so that it stays readable while the list is open.</summary>
    private void MoveHint(float x)
    {
        Tween.KillAll(txt_hint.Rect!);
        Tween.Anchored(txt_hint.Rect!, Axis.X, x, cardStoreAnimTime).Eased(Ease.OutCubic).Unscaled();
    }

    private static float DistanceTo(CardItem dragged, Transform place)
    {
        var way = dragged.setParentForDragItem!.dragImage!.Transform.Position - place.Position;
        return new Vector2(way.X, way.Y).Length();
    }
}
