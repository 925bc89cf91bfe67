namespace Game.Screens;

/// <summary>A card of the overview; a tap opens its details.</summary>
public sealed class SimpleManualCard : ManualCard
{
    protected override void Select() => ManualPanel.Instance!.simplePanel.OpenCard(cardId);
}
