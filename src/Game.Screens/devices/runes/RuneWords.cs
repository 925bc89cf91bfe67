namespace Game.Screens;

/// <summary>The texts about a rune.</summary>
public static class RuneWords
{
    private const string RuneSuffix = "符文";

    public static string Attr(Rune rune) => Language.Of(rune.runeAttrName) + "+" + Value(rune);

    /// <summary>What the rune adds, with the value in green.</summary>
    public static string ColoredAttr(Rune rune) => $"{Language.Of(rune.runeAttrName)}<color=#2be72b>+{Value(rune)}</color>";

    /// <summary>Returns the name without the word for "rune", for sentences that already contain it.</summary>
    public static string ShortName(Rune rune)
    {
        var name = Language.Of(rune.runeName);
        return name.EndsWith(RuneSuffix) ? name[..^RuneSuffix.Length] : name;
    }

    private static string Value(Rune rune) => rune.runeattrType == 1 ? Texts.Of(rune.runeAttrValue) : Texts.Of(rune.runeAttrValues * 100) + "%";
}
