namespace Game.Data;

/// <summary>How likely each outcome of a draw is. The draws and the screens that show the chances read the same rows.</summary>
public sealed class Chances
{
    public static readonly Chances SingleCard = new((1, 0.5f), (2, 0.44f), (3, 0.05f), (4, 0.0099f), (5, 0.0001f));
    public static readonly Chances FiveCards = new((2, 0.85f), (3, 0.14f), (4, 0.009f), (5, 0.001f));
    public static readonly Chances BoxCard = new((2, 0.5f), (3, 0.49f), (4, 0.009f), (5, 0.001f));

    /// <summary>The overall chances of five-card draws, with the guaranteed cards included.</summary>
    public static readonly Chances FiveCardsWithGuarantee = new((2, 0.757f), (3, 0.221f), (4, 0.021f), (5, 0.001f));

    /// <summary>Each outcome is the id of the first rune of its kind.</summary>
    public static readonly Chances PlainRuneBox = new((360, 0.6f), (630, 0.4f));
    public static readonly Chances GoodRuneBox = new((630, 0.7f), (640, 0.2f), (365, 0.09f), (375, 0.01f));

    public IReadOnlyList<(int Outcome, float Chance)> Rows { get; }

    private Chances(params (int Outcome, float Chance)[] rows) => Rows = rows;

    public int Draw()
    {
        var roll = (double)Dice.Fraction();
        foreach (var (outcome, chance) in Rows.SkipLast(1))
        {
            if (roll < chance) return outcome;
            roll -= chance;
        }
        return Rows[^1].Outcome;
    }
}
