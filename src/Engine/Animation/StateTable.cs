using System.Globalization;

namespace Engine;

/// <summary>
/// The table that lies beside each model's file and is made with its clips. Animators take the clips and lengths of their states from it.
/// </summary>
public sealed class StateTable
{
    private static readonly Dictionary<string, StateTable?> Known = [];
    private readonly Dictionary<string, StateRow> rows = [];

    public IReadOnlyDictionary<string, StateRow> Rows => rows;

    internal static void Reset() => Known.Clear();

    /// <summary>The table beside the model of that path; null when it has none.</summary>
    public static StateTable? Of(string path)
    {
        if (Known.TryGetValue(path, out var known)) return known;
        return Known[path] = Content.FindFile(path, ".txt") != null && Content.Text(path) is { } text ? new StateTable(path, text) : null;
    }

    private StateTable(string path, string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            // Skip the line with the column names, and the one that says where a monster holds a captured fighter.
            if (words is [] or ["state" or "holds", ..]) continue;
            if (ReadRow(words) is { } row) rows[row.State] = row;
            else Log.Error($"{path}.txt({number}): \"{line.Trim()}\" is no state");
        }
    }

    private static StateRow? ReadRow(string[] words)
    {
        if (words is not [var state, var clip, var length, "loop" or "once", var blows, var speed]) return null;
        if (!IsCount(length, out var frames) || !IsNumber(speed, out var pace)) return null;
        var contacts = blows == "-" ? [] : blows.Split(',');
        var at = new int[contacts.Length];
        for (var i = 0; i < at.Length; i++)
        {
            if (!IsCount(contacts[i], out at[i])) return null;
        }
        return new StateRow(state, clip, frames, words[3] == "loop", at, pace);
    }

    private static bool IsCount(string word, out int count) => int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out count);

    private static bool IsNumber(string word, out float number)
    {
        number = 0;
        return word == "-" || FieldText.TryParseNumber(word, out number);
    }
}
