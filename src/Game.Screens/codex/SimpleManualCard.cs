namespace Game.Screens;

/// <summary>One card of a hand; a tap leads to it.</summary>
public sealed class SimpleManualCard : ManualCard
{
    protected override void Choose() => ManualPanel.Instance!.simplePanel.OpenAt(cardId);
}
