namespace Game.Battle;

/// <summary>Names such as "Attack2", made once: every fighter asks for them each frame.</summary>
internal static class Numbered
{
    private static readonly Dictionary<(string, int), string> Names = [];

    public static string Name(string word, int number)
    {
        if (!Names.TryGetValue((word, number), out var name)) Names[(word, number)] = name = word + Texts.Of(number);
        return name;
    }
}
