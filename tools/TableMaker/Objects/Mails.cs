using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>
/// The mails that the game creates itself, from the rows of texts/letters.tsv that name a kind of mail. Their state flags stay 0 in these templates.
/// </summary>
public static class Mails
{
    /// <summary>The season reward of each division from the second on: diamonds and medals.</summary>
    public static string SeasonRewards => string.Join(',', Enumerable.Range(1, 6).Select(division =>
        $"{division}_{Diamond}_{50 * division},{division}_{Medal}_{100 * division}"));

    public static IEnumerable<XElement> File(Texts texts) => texts.Rows("letters").Where(Letters.IsMail).Select(static row =>
        Element("listInfo", ("type", row["when"].Split(' ')[1]), ("sendName", row["sender_zh"]), ("title", row["title_zh"]),
            ("content", NullIfEmpty(Letters.ConvertLineBreaks(row["body_zh"]))), ("listReward", NullIfEmpty(row["rewards"]))));

    private static string? NullIfEmpty(string cell) => cell == "-" ? null : cell;
}
