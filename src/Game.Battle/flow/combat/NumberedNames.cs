namespace Game.Battle;

/// <summary>Caches names such as "Attack2", which every fighter asks for each frame.</summary>
internal static class NumberedNames
{
    private static readonly Dictionary<(string, int), string> Names = [];

    public static string Get(string prefix, int number)
    {
        if (Names.TryGetValue((prefix, number), out var cachedName)) return cachedName;
        var name = prefix + Texts.Of(number);
        Names[(prefix, number)] = name;
        return name;
    }
}
