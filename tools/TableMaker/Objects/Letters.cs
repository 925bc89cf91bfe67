using System.Text.RegularExpressions;
using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The letters from people in the city, and when each arrives.</summary>
public static partial class Letters
{
    private const int LevelsOfPage = 5;

    public static IEnumerable<XElement> All(Texts texts)
        => texts.Rows("letters").Where(row => !IsMail(row)).Select(row =>
        {
            var (moment, from) = MomentOf(row["when"]);
            return Element("letters", ("id", row["letter"]), ("moment", moment), ("from", from), ("sendName", row["sender_zh"]),
                ("title", row["title_zh"]), ("content", Lines(row["body_zh"])), ("rewards", row["rewards"]));
        });

    /// <summary>Whether a row is the template of one of the <see cref="Mails"/>.</summary>
    public static bool IsMail(Dictionary<string, string> row) => row["when"].StartsWith("kind ", StringComparison.Ordinal);

    /// <summary>Uses the line breaks of templates.</summary>
    public static string Lines(string text) => text.Replace("/n", "\\n");

    private static (string Moment, int From) MomentOf(string when)
    {
        if (when == "first start") return ("Start", 0);
        if (when == "season's start") return ("Season", 0);
        var numbers = Number().Matches(when).Select(match => int.Parse(match.Value)).ToArray();
        return when.Split(' ')[0] switch
        {
            "player" => ("PlayerLevel", numbers[0]),
            "story" => ("Story", Level(numbers)),
            "Rok's" => ("RokStory", Level(numbers)),
            _ => throw new InvalidOperationException($"A letter comes at an unknown moment: {when}"),
        };
    }

    private static int Level(int[] place) => (place[0] - 1) * LevelsOfPage + place[1];

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
