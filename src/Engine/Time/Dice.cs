namespace Engine;

/// <summary>The one source of random draws.</summary>
public static class Dice
{
    public static IDice Source { get; set; } = new SystemDice();

    /// <summary>A whole number from a to b - 1; a when both are equal.</summary>
    public static int Int(int a, int b) => a == b ? a : Source.Int(Math.Min(a, b), Math.Max(a, b));

    /// <summary>A number from a to b, both included.</summary>
    public static float Float(float a, float b) => a + (b - a) * Source.Unit();

    /// <summary>From 0 to 1, both included.</summary>
    public static float Unit() => Source.Unit();
}

public interface IDice
{
    int Int(int from, int below);
    /// <summary>From 0 to 1, both included.</summary>
    float Unit();
}

public sealed class SystemDice(int? seed = null) : IDice
{
    private readonly Random random = seed is { } number ? new Random(number) : new Random();

    public int Int(int from, int below) => random.Next(from, below);
    public float Unit() => random.Next(0, 16777217) / 16777216f;
}

/// <summary>
/// Returns the given fractions from 0 to 1 in order, for tests; whole numbers are derived from them. Starts over at the end.
/// </summary>
public sealed class ScriptedDice(params float[] units) : IDice
{
    private int next;

    public int Int(int from, int below) => Math.Min(from + (int)((below - from) * Unit()), below - 1);
    public float Unit() => units.Length == 0 ? 0 : units[next++ % units.Length];
}
