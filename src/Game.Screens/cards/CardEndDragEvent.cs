namespace Game.Screens;

/// <summary>A dragged card was dropped. The screen that shows the card accepts it or moves it back.</summary>
public sealed class CardEndDragEvent(CardItem cardItem) : UGameEvent(CARD_END_DRAG_EVENT)
{
    public const string CARD_END_DRAG_EVENT = "CardEndDragEvent";

    public CardItem cardItem = cardItem;
}
