namespace Engine;

/// <summary>The one source of random draws.</summary>
public static class Dice
{
    public static IDice Source { get; set; } = new SystemDice();

    /// <summary>A whole number from a to b - 1; a when both are equal.</summary>
    public static int Int(int a, int b) => a == b ? a : Source.Int(Math.Min(a, b), Math.Max(a, b));

    /// <summary>A number from a to b, both included.</summary>
    public static float Float(float a, float b) => a + (b - a) * Source.Fraction();

    /// <summary>From 0 to 1, both included.</summary>
    public static float Fraction() => Source.Fraction();
}

public interface IDice
{
    int Int(int min, int maxExclusive);
    /// <summary>From 0 to 1, both included.</summary>
    float Fraction();
}

public sealed class SystemDice(int? seed = null) : IDice
{
    /// <summary>All fractions are multiples of 1 / 2^24, which a float holds exactly.</summary>
    private const int FractionSteps = 1 << 24;

    private readonly Random random = seed is { } seedValue ? new Random(seedValue) : new Random();

    public int Int(int min, int maxExclusive) => random.Next(min, maxExclusive);
    public float Fraction() => random.Next(0, FractionSteps + 1) / (float)FractionSteps;
}

/// <summary>
/// Returns the given fractions from 0 to 1 in order, for tests; whole numbers are derived from them. Starts over at the end.
/// </summary>
public sealed class ScriptedDice(params float[] fractions) : IDice
{
    private int nextIndex;

    public int Int(int min, int maxExclusive) => Math.Min(min + (int)((maxExclusive - min) * Fraction()), maxExclusive - 1);
    public float Fraction() => fractions.Length == 0 ? 0 : fractions[nextIndex++ % fractions.Length];
}
