namespace Engine;

/// <summary>Names of the layers that objects lie in, and which layers' bodies meet.</summary>
public static class Layers
{
    public const int Count = 32;

    private static readonly string?[] Names = new string?[Count];
    private static readonly uint[] Meets = new uint[Count];

    static Layers() => Reset();

    internal static void Reset()
    {
        Array.Clear(Names);
        Array.Fill(Meets, uint.MaxValue);
        Names[0] = "Default";
    }

    public static void Name(int layer, string name) => Names[layer] = name;

    /// <summary>The number of a layer, -1 when no layer has that name.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    public static string NameOf(int layer) => Names[layer] ?? "";

    /// <summary>A mask of the named layers; unknown names count for nothing.</summary>
    public static uint Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0u;
        foreach (var name in names)
        {
            var layer = Find(name);
            if (layer >= 0) mask |= 1u << layer;
        }
        return mask;
    }

    public static void SetMeeting(int a, int b, bool meet)
    {
        Meets[a] = meet ? Meets[a] | 1u << b : Meets[a] & ~(1u << b);
        Meets[b] = meet ? Meets[b] | 1u << a : Meets[b] & ~(1u << a);
    }

    public static bool Meet(int a, int b) => (Meets[a] & 1u << b) != 0;
}
