namespace Game.Screens;

/// <summary>A dragged card was let go. The screen below takes it, or lets it fly back.</summary>
public sealed class CardEndDragEvent(CardItem cardItem) : UGameEvent(CARD_END_DRAG_EVENT)
{
    public const string CARD_END_DRAG_EVENT = "CardEndDragEvent";

    public CardItem cardItem = cardItem;
}
