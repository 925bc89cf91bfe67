namespace Game;

public static class PriceColour
{
    /// <summary>For prices above what the player has.</summary>
    public static readonly Color TooMuch = new(1, 0.6f, 0.64f);
}
