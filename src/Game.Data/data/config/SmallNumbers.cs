namespace Game.Data;

/// <summary>Cached boxed numbers. The tables repeat small numbers so often that boxing each one would cause garbage collections.</summary>
internal static class SmallNumbers
{
    private const int CachedCount = 2000;

    private static readonly object?[] ints = new object?[CachedCount];
    private static readonly object?[] floats = new object?[CachedCount];

    public static object BoxInt(int number) => (uint)number < CachedCount ? ints[number] ??= number : number;
    public static object BoxFloat(int number) => (uint)number < CachedCount ? floats[number] ??= (float)number : (float)number;
}
