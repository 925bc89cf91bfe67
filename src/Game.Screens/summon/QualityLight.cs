namespace Game.Screens;

/// <summary>The colour in which a thing shines, by its stars.</summary>
public static class QualityLight
{
    private static readonly Color[] Colours = [new(0.84f, 0.87f, 0.95f), new(0.25f, 0.86f, 0.55f), new(0.27f, 0.65f, 1), new(0.84f, 0.64f, 1), new(1, 0.64f, 0.21f)];

    public static Color Of(int stars) => Colours[Math.Clamp(stars, 1, Colours.Length) - 1];
}
