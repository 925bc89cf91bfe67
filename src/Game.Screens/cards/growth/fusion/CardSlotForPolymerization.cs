using System.Numerics;

namespace Game.Screens;

/// <summary>One of the four slots for fusion.</summary>
public sealed class CardSlotForPolymerization : Component
{
    private const int FirstRightSlot = 2;

    public int cardSlotPos;
    public CardItem cardItem;
    public SceneObject obj_free;
    public Text txt_free;
    /// <summary>Shown while the list of cards is open for this slot.</summary>
    public SceneObject obj_open;
    /// <summary>Shown while a card lies here.</summary>
    public SceneObject[] effects = [];

    private CardPolymerizationPanel Panel => GetInParents<CardPolymerizationPanel>(withHidden: true)!;

    public void RefreshCardItem()
    {
        var card = Panel.GetPolymerizateCardByPos(cardSlotPos);
        cardItem.Object.SetActive(card != null);
        obj_free.SetActive(card == null);
        txt_free.text = Panel.NextCardHint;
        foreach (var effect in effects) effect.SetActive(card != null);
        if (card != null) cardItem.InitForPolymerization(card.cardId, card.index, cardSlotPos);
    }

    public void OnClickCardSlot()
    {
        if (Panel.cardStorePos != CardStorePos.界面外) Panel.OnClickHideCardStore();
        else if (cardSlotPos >= FirstRightSlot) Panel.ShowCardStoreLeft(cardSlotPos);
        else Panel.ShowCardStoreRight(cardSlotPos);
    }

    public void OnClickTakeOff() => Panel.OnClikToUnistall(cardSlotPos);

    public void AnimatePlacement()
    {
        var card = cardItem.Transform;
        Tween.KillAll(card);
        card.LocalScale = new Vector3(0.8f, 0.8f, 1);
        Tween.Scale(card, 1, 0.2f).Eased(Ease.OutBack).Unscaled();
    }
}
