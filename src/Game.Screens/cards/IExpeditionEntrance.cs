namespace Game.Screens;

/// <summary>The screen of an entrance, from which cards go on an expedition. Cards and slots find it above them.</summary>
public interface IExpeditionEntrance
{
    int entranceIndex { get; }

    /// <summary>How many cards can go together.</summary>
    int SlotCount { get; }
}
