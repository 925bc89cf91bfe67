namespace Game.Battle;

/// <summary>Caches names such as "Attack2", which every fighter asks for each frame.</summary>
internal static class NumberedNames
{
    private static readonly Dictionary<(string, int), string> Names = [];

    public static string Get(string word, int number)
    {
        if (!Names.TryGetValue((word, number), out var name)) Names[(word, number)] = name = word + Texts.Of(number);
        return name;
    }
}
