namespace Engine;

/// <summary>The names of the object layers, and which layers' bodies make contact.</summary>
public static class Layers
{
    public const int Count = 32;

    private static readonly string?[] Names = new string?[Count];
    private static readonly uint[] CollisionMasks = new uint[Count];

    static Layers() => Reset();

    internal static void Reset()
    {
        Array.Clear(Names);
        Array.Fill(CollisionMasks, uint.MaxValue);
        Names[0] = "Default";
    }

    /// <summary>
    /// Reads the game's text file "Layers". Each line has a number and a name, then the names of the layers it meets, unless it meets all.
    /// </summary>
    internal static void ReadList()
    {
        if (!Content.Has("Layers")) return;
        var selectiveLayers = new List<string[]>();
        var lineNumber = 0;
        foreach (var line in Content.Text("Layers")!.Split('\n', StringSplitOptions.TrimEntries))
        {
            lineNumber++;
            if (line == "" || line.StartsWith("//")) continue;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2 || !byte.TryParse(words[0], out var layer) || layer >= Count)
            {
                Log.Error($"Layers({lineNumber}): \"{line}\" is not a layer");
                continue;
            }
            var isNumberTaken = Names[layer] is not (null or "Default");
            var isNameTaken = Find(words[1]) >= 0;
            if (isNumberTaken || isNameTaken)
            {
                Log.Error($"Layers({lineNumber}): \"{line}\" has the number or the name of another layer");
                continue;
            }
            SetName(layer, words[1]);
            if (words.Length > 2) selectiveLayers.Add(words);
        }
        // Only now are the names of all layers known.
        foreach (var words in selectiveLayers)
        {
            var layer = Find(words[1]);
            for (var otherLayer = 0; otherLayer < Count; otherLayer++)
            {
                SetCollision(layer, otherLayer, canCollide: words.AsSpan(2).Contains(Names[otherLayer]));
            }
        }
    }

    public static void SetName(int layer, string name) => Names[layer] = name;

    /// <summary>The number of a layer, -1 when no layer has that name.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    /// <summary>A mask of the named layers; unknown names are ignored.</summary>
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

    public static void SetCollision(int a, int b, bool canCollide)
    {
        CollisionMasks[a] = canCollide ? CollisionMasks[a] | (1u << b) : CollisionMasks[a] & ~(1u << b);
        CollisionMasks[b] = canCollide ? CollisionMasks[b] | (1u << a) : CollisionMasks[b] & ~(1u << a);
    }

    public static bool CanCollide(int a, int b) => (CollisionMasks[a] & (1u << b)) != 0;
}
