using System.Text.RegularExpressions;

namespace Game.Screens;

/// <summary>What a card does in a fight, in words.</summary>
public static partial class CardTrick
{
    /// <summary>The numbers stand out. What holds for a core card alone is in brackets, a little paler.</summary>
    public static string Text(CardSkill skill)
        => Brackets().Replace(Numbers().Replace(Language.Of(skill.Text), "<color=#7DF0A0>$0</color>"), "<color=#FFFFFFA0>$0</color>");

    [GeneratedRegex("[+-]?\\d+%?")]
    private static partial Regex Numbers();

    [GeneratedRegex("（[^）]*）|\\([^)]*\\)")]
    private static partial Regex Brackets();
}
