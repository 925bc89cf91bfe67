using System.Text.RegularExpressions;

namespace Game.Screens;

/// <summary>The text that describes a card's effect in battle.</summary>
public static partial class CardSkillText
{
    /// <summary>Highlights the numbers. Text in brackets, which applies only to core cards, is paler.</summary>
    public static string Of(CardSkill skill)
        => Brackets().Replace(Numbers().Replace(Language.Of(skill.Text), "<color=#7DF0A0>$0</color>"), "<color=#FFFFFFA0>$0</color>");

    [GeneratedRegex("[+-]?\\d+%?")]
    private static partial Regex Numbers();

    [GeneratedRegex("（[^）]*）|\\([^)]*\\)")]
    private static partial Regex Brackets();
}
