namespace Game.Screens;

/// <summary>The attributes of cards as text.</summary>
public static class CardWords
{
    private const string GainColor = "#00FF41FF";

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Returns a card's attributes at its current level.</summary>
    public static List<CardAttr> AttrsOf(Card card)
    {
        var rows = ConfigData.Instance.cardConfigData[card.cardId];
        return Profile.GetCardAttrLst(rows[card.level], card.index, rows[1]);
    }

    /// <summary>A line for each attribute.</summary>
    public static string AttrLines(Card card) => string.Join('\n', Profile.GetCardAttrString(AttrsOf(card), GainColor, GainColor, isAdd: true));

    public static string Element(CardAndSlotAttr element) => Language.Of(element.ToString());
}
