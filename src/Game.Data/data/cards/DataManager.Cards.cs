using System.Collections;

namespace Game.Data;

/// <summary>State that the card screens share.</summary>
public sealed partial class DataManager
{
    /// <summary>The card that is selected for levelling up. <see cref="cardForUpgrade"/> holds the materials.</summary>
    public Card? upgradeCard;
    public List<Card> cardForUpgrade = [];

    /// <summary>All cards of the game by element.</summary>
    public Dictionary<CardAndSlotAttr, List<int>> dir_cardsGroupByAttr = [];

    /// <summary>Started by name, so that the next equipped card can stop and restart it.</summary>
    public IEnumerator PlayEquipedCardSound(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        GearEvents.PlayEquipSound();
    }
}
