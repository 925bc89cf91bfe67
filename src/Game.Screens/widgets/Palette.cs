namespace Game.Screens;

/// <summary>The colors that mean the same on every screen.</summary>
public static class Palette
{
    /// <summary>The next thing to do, and the player's best values.</summary>
    public static readonly Color Gold = new(1, 0.83f, 0.42f);
    /// <summary>Enough, won, owned.</summary>
    public static readonly Color Green = new(0.33f, 0.88f, 0.54f);
    /// <summary>Too little, too late.</summary>
    public static readonly Color Red = new(1, 0.33f, 0.39f);
    /// <summary>Lost or missed, without blame.</summary>
    public static readonly Color Faded = new(0.62f, 0.68f, 0.86f);

    private static readonly Color[] Stars =
        [new(0.84f, 0.87f, 0.95f), new(0.25f, 0.86f, 0.55f), new(0.27f, 0.65f, 1), new(0.84f, 0.64f, 1), new(1, 0.64f, 0.21f)];

    /// <summary>Returns the color of a star grade, from white to orange.</summary>
    public static Color OfStars(int stars) => Stars[Math.Clamp(stars, 1, Stars.Length) - 1];
}
