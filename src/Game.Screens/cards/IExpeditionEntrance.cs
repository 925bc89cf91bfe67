namespace Game.Screens;

/// <summary>The screen of an expedition's entrance, from which cards are sent. Cards and slots look it up among their parents.</summary>
public interface IExpeditionEntrance
{
    int entranceIndex { get; }

    /// <summary>How many cards can go together.</summary>
    int SlotCount { get; }
}
