using TableMaker.Writing;

namespace TableMaker.Tables;

public static class Cards
{
    public const int First = 100, Last = 196, PieceOffset = 300;

    private static readonly (int Last, int Stars)[] StarRanges =
        [(113, 1), (129, 2), (145, 3), (161, 4), (172, 5), (180, 2), (188, 3), (194, 4), (196, 5)];

    private static readonly int[] MaxLevels = [20, 30, 40, 50, 60];
    private static readonly double[] PowerByStars = [45, 80, 140, 240, 400];
    /// <summary>The experience from feeding a new card, by stars. The small book gives 50, the large one 1,000.</summary>
    private static readonly int[] FeedingExperience = [20, 50, 120, 300, 800];

    // Each card has one of these attributes, by its number; the weight is the combat power of one point.
    private static readonly (string Column, double Weight)[] Attributes =
    [
        ("life", 4), ("str", 1.6), ("agi", 1.6), ("intel", 1.6), ("fist", 5.6), ("chop", 2),
        ("sword", 2), ("shield", 8), ("armour", 9.6), ("merit", 5.6), ("cri", 7.5), ("arm", 4),
    ];

    private static readonly string[] Elements = ["light", "dark", "wind", "water", "fire", "land"];

    public static int Stars(int card) => StarRanges.First(range => card <= range.Last).Stars;
    public static int MaxLevel(int stars) => MaxLevels[stars - 1];

    /// <summary>Light 1, dark 2, wind 3, water 4, fire 5, earth 6.</summary>
    public static int Element(int card) => card % Elements.Length + 1;

    public static TableFile Levels()
    {
        var table = new XmlTable("Card_Data", "id", "level");
        for (var card = First; card <= Last; card++)
        {
            var stars = Stars(card);
            var (attribute, weight) = Attributes[(card - First) % Attributes.Length];
            for (var level = 1; level <= MaxLevel(stars); level++)
            {
                var steps = level - 1;
                table.Row(("id", card), ("level", level), ("stars", stars), ("exp", FeedingExperience[stars - 1]),
                    (attribute, Curve.Round(PowerByStars[stars - 1] * (1 + 0.05 * steps + 0.0018 * steps * steps) / weight, 1)),
                    (Elements[Element(card) - 1], Curve.Round(4 * stars * (1 + 0.06 * steps), 1)));
            }
        }
        return table.File();
    }
}
