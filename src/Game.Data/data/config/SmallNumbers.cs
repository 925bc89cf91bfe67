namespace Game.Data;

/// <summary>Cached boxed numbers. The tables repeat small numbers so often that boxing each one would cause garbage collections.</summary>
internal static class SmallNumbers
{
    private const int Count = 2000;

    private static readonly object?[] ints = new object?[Count];
    private static readonly object?[] floats = new object?[Count];

    public static object Int(int number) => (uint)number < Count ? ints[number] ??= number : number;
    public static object Float(int number) => (uint)number < Count ? floats[number] ??= (float)number : (float)number;
}
