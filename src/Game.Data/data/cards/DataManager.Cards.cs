using System.Collections;

namespace Game.Data;

/// <summary>What the card screens share.</summary>
public sealed partial class DataManager
{
    /// <summary>The card that is to rise, and what is fed to it.</summary>
    public Card? upgradeCard;
    public List<Card> cardForUpgrade = [];

    /// <summary>All cards of the game by element.</summary>
    public Dictionary<CardAndSlotAttr, List<int>> dir_cardsGroupByAttr = [];

    /// <summary>Started by name, so that the next card can take its place.</summary>
    public IEnumerator PlayEquipedCardSound(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        GearNews.PlayPutIn();
    }
}
