using System.Text.RegularExpressions;
using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The letters from people in the city, and when each arrives.</summary>
public static partial class Letters
{
    private const int LevelsPerPage = 5;

    public static IEnumerable<XElement> All(Texts texts)
        => texts.Rows("letters").Where(row => !IsMail(row)).Select(row =>
        {
            var (moment, threshold) = MomentOf(row["when"]);
            return Element("letters", ("id", row["letter"]), ("moment", moment), ("from", threshold), ("sendName", row["sender_zh"]),
                ("title", row["title_zh"]), ("content", ConvertLineBreaks(row["body_zh"])), ("rewards", row["rewards"]));
        });

    /// <summary>Whether a row is the template of one of the <see cref="Mails"/>.</summary>
    public static bool IsMail(Dictionary<string, string> row) => row["when"].StartsWith("kind ", StringComparison.Ordinal);

    /// <summary>Uses the line breaks of templates.</summary>
    public static string ConvertLineBreaks(string text) => text.Replace("/n", "\\n");

    private static (string Moment, int Threshold) MomentOf(string condition)
    {
        if (condition == "first start") return ("Start", 0);
        if (condition == "season's start") return ("Season", 0);
        var numbers = Number().Matches(condition).Select(match => int.Parse(match.Value)).ToArray();
        return condition.Split(' ')[0] switch
        {
            "player" => ("PlayerLevel", numbers[0]),
            "story" => ("Story", Level(numbers)),
            "Rok's" => ("RokStory", Level(numbers)),
            _ => throw new InvalidOperationException($"A letter comes at an unknown moment: {condition}"),
        };
    }

    private static int Level(int[] pageAndLevel) => (pageAndLevel[0] - 1) * LevelsPerPage + pageAndLevel[1];

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
