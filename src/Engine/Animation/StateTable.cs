using System.Globalization;

namespace Engine;

/// <summary>The list that lies beside each model, made with its clips. Animators take their states' clips and lengths from it.</summary>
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
        return Known[path] = Content.FindFile(path, ".txt") != null && Content.Text(path) is { } text ? new StateTable(text) : null;
    }

    private StateTable(string text)
    {
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            var words = line.ToString().Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // The first line names the columns; others may say something about the model in words.
            if (words.Length != 6 || !int.TryParse(words[2], NumberStyles.None, CultureInfo.InvariantCulture, out var frames)) continue;
            var contacts = words[4] == "-" ? [] : Array.ConvertAll(words[4].Split(','), word => int.Parse(word, CultureInfo.InvariantCulture));
            FieldText.TryParseNumber(words[5], out var pace);
            rows[words[0]] = new StateRow(words[0], words[1], frames, words[3] == "loop", contacts, pace);
        }
    }
}
