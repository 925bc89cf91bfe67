namespace Game.Battle;

/// <summary>The strings of the file that is being read or written. Each is stored once and referred to by its index.</summary>
internal static class StringTables
{
    private const int InitialCapacity = 512;

    public static readonly List<string> readStringTable = new(InitialCapacity);
    public static readonly Dictionary<string, int> writeStringTrable = new(InitialCapacity);

    public static void Clear()
    {
        readStringTable.Clear();
        writeStringTrable.Clear();
    }

    public static void Add(string? text)
    {
        if (text != null && writeStringTrable.TryAdd(text, readStringTable.Count)) readStringTable.Add(text);
    }
}
