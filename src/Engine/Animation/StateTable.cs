using System.Globalization;

namespace Engine;

/// <summary>
/// The table that lies beside each model's file and is made with its clips. Animators take the clips and lengths of their states from it.
/// </summary>
public sealed class StateTable
{
    private static readonly Dictionary<string, StateTable?> CachedTables = [];
    private readonly Dictionary<string, StateRow> rows = [];

    public IReadOnlyDictionary<string, StateRow> Rows => rows;

    internal static void Reset() => CachedTables.Clear();

    /// <summary>The table beside the model of that path; null when it has none.</summary>
    public static StateTable? Of(string path)
    {
        if (CachedTables.TryGetValue(path, out var cachedTable)) return cachedTable;
        StateTable? table = null;
        if (Content.FindFile(path, ".txt") != null && Content.Text(path) is { } text) table = new StateTable(path, text);
        CachedTables[path] = table;
        return table;
    }

    private StateTable(string path, string text)
    {
        var lineNumber = 0;
        foreach (var line in text.Split('\n'))
        {
            lineNumber++;
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            // Skip the line with the column names, and the one that says where a monster holds a captured fighter.
            if (words is [] or ["state" or "holds", ..]) continue;
            if (ReadRow(words) is { } row) rows[row.State] = row;
            else Log.Error($"{path}.txt({lineNumber}): \"{line.Trim()}\" is not a state");
        }
    }

    private static StateRow? ReadRow(string[] words)
    {
        if (words is not [var state, var clip, var length, ("loop" or "once") and var repetition, var contactText, var speedText]) return null;
        if (!TryParseCount(length, out var frameCount) || !TryParseNumber(speedText, out var moveSpeed)) return null;
        var contactWords = contactText == "-" ? [] : contactText.Split(',');
        var contactFrames = new int[contactWords.Length];
        for (var i = 0; i < contactFrames.Length; i++)
        {
            if (!TryParseCount(contactWords[i], out contactFrames[i])) return null;
        }
        return new StateRow(state, clip, frameCount, repetition == "loop", contactFrames, moveSpeed);
    }

    private static bool TryParseCount(string word, out int count) => int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out count);

    private static bool TryParseNumber(string word, out float number)
    {
        number = 0;
        return word == "-" || FieldText.TryParseNumber(word, out number);
    }
}
