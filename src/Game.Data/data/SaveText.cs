using System.Text;

namespace Game.Data;

/// <summary>
/// The text format of all saved collections, in the order of the container. An element is its numbers: "a_b_c". A list ends each element with a
/// comma: "a_b_c,d_e_f,". A map is "key:list;" for each key, also for one with an empty list. Unreadable pieces are logged and skipped.
/// </summary>
public static class SaveText
{
    public static string OfList<T>(IEnumerable<T> list, Func<T, string> formatElement, char terminator = ',')
        => string.Concat(list.Select(entry => formatElement(entry) + terminator));

    public static string OfMap<T>(IEnumerable<KeyValuePair<int, List<T>>> map, Func<T, string> formatElement, char terminator = ',')
        => string.Concat(map.Select(entry => $"{entry.Key}:{OfList(entry.Value, formatElement, terminator)};"));

    /// <summary>Reads the first <paramref name="fieldCount"/> numbers of each element and ignores any further ones.</summary>
    public static List<T> ParseList<T>(string text, int fieldCount, Func<int[], T> createElement, char terminator = ',')
    {
        var list = new List<T>();
        foreach (var range in text.AsSpan().Split(terminator))
        {
            var element = text.AsSpan(range);
            if (element.IsEmpty) continue;
            if (ParseNumbers(element, fieldCount) is { } numbers) list.Add(createElement(numbers));
            else DravoLog.Error($"unreadable in a save: {element}");
        }
        return list;
    }

    /// <summary>If a key occurs more than once, its lists are joined.</summary>
    public static OrderedDictionary<int, List<T>> ParseMap<T>(string text, int fieldCount, Func<int[], T> createElement, char terminator = ',')
    {
        var map = new OrderedDictionary<int, List<T>>();
        foreach (var record in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = record.Split(':');
            if (parts.Length < 2 || ParseNumbers(parts[0], 1) is not [var key])
            {
                DravoLog.Error($"unreadable in a save: {record}");
                continue;
            }
            var list = ParseList(parts[1], fieldCount, createElement, terminator);
            if (!map.TryAdd(key, list)) map[key].AddRange(list);
        }
        return map;
    }

    /// <summary>
    /// Removes the elements for which this version of the game has no table rows; <paramref name="isKnown"/> gets the first two numbers of
    /// each. Append <paramref name="unknown"/> to the text when saving, so that a newer version finds these elements again.
    /// </summary>
    public static string RemoveUnknown(string text, Func<int, int, bool> isKnown, out string unknown)
    {
        var knownText = new StringBuilder();
        var unknownText = new StringBuilder();
        foreach (var record in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var key = record[..(record.IndexOf(':') + 1)];
            var terminator = key.Length > 0 ? ";" : "";
            var elements = record[key.Length..].Split(',', StringSplitOptions.RemoveEmptyEntries)
                .ToLookup(element => ParseNumbers(element, 2) is not [var first, var second] || isKnown(first, second));
            knownText.Append(key).Append(OfList(elements[true], element => element)).Append(terminator);
            if (elements.Contains(false)) unknownText.Append(key).Append(OfList(elements[false], element => element)).Append(terminator);
        }
        unknown = unknownText.ToString();
        if (unknown.Length == 0) return text;
        DravoLog.Error($"unknown in a save, and left there: {unknown}");
        return knownText.ToString();
    }

    private static int[]? ParseNumbers(ReadOnlySpan<char> element, int count)
    {
        var numbers = new int[count];
        var parsedCount = 0;
        foreach (var part in element.Split('_'))
        {
            if (parsedCount == count) break;
            if (!int.TryParse(element[part], out numbers[parsedCount])) return null;
            parsedCount++;
        }
        return parsedCount == count ? numbers : null;
    }
}
