namespace Game.Data;

/// <summary>Cached boxed numbers. The tables repeat small numbers so often that boxing each one would cause garbage collections.</summary>
internal static class SmallNumbers
{
    private const int CachedCount = 2000;

    private static readonly object?[] ints = new object?[CachedCount];
    private static readonly object?[] floats = new object?[CachedCount];

    public static object BoxInt(int number)
    {
        if (number is < 0 or >= CachedCount) return number;
        return ints[number] ??= number;
    }

    public static object BoxFloat(int number)
    {
        if (number is < 0 or >= CachedCount) return (float)number;
        return floats[number] ??= (float)number;
    }
}
