using System.Text;

namespace Game.Data;

/// <summary>
/// The text format of all saved collections, in the order of the container. An element is its numbers: "a_b_c". A list ends each element with a
/// comma: "a_b_c,d_e_f,". A map is "key:list;" for each key, also for one with an empty list. Unreadable pieces are logged and skipped.
/// </summary>
public static class SaveText
{
    public static string OfList<T>(IEnumerable<T> list, Func<T, string> element, char end = ',')
        => string.Concat(list.Select(entry => element(entry) + end));

    public static string OfMap<T>(IEnumerable<KeyValuePair<int, List<T>>> map, Func<T, string> element, char end = ',')
        => string.Concat(map.Select(entry => $"{entry.Key}:{OfList(entry.Value, element, end)};"));

    /// <summary>Reads the first <paramref name="fields"/> numbers of each element and ignores any further ones.</summary>
    public static List<T> List<T>(string text, int fields, Func<int[], T> element, char end = ',')
    {
        var list = new List<T>();
        foreach (var range in text.AsSpan().Split(end))
        {
            var piece = text.AsSpan(range);
            if (piece.IsEmpty) continue;
            if (Numbers(piece, fields) is { } numbers) list.Add(element(numbers));
            else DravoLog.Error($"unreadable in a save: {piece}");
        }
        return list;
    }

    /// <summary>If a key occurs more than once, its lists are joined.</summary>
    public static OrderedDictionary<int, List<T>> Map<T>(string text, int fields, Func<int[], T> element, char end = ',')
    {
        var map = new OrderedDictionary<int, List<T>>();
        foreach (var record in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = record.Split(':');
            if (parts.Length < 2 || Numbers(parts[0], 1) is not [var key])
            {
                DravoLog.Error($"unreadable in a save: {record}");
                continue;
            }
            var list = List(parts[1], fields, element, end);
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
        var (known, left) = (new StringBuilder(), new StringBuilder());
        foreach (var record in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var key = record[..(record.IndexOf(':') + 1)];
            var end = key.Length > 0 ? ";" : "";
            var pieces = record[key.Length..].Split(',', StringSplitOptions.RemoveEmptyEntries)
                .ToLookup(piece => Numbers(piece, 2) is not [var first, var second] || isKnown(first, second));
            known.Append(key).Append(OfList(pieces[true], piece => piece)).Append(end);
            if (pieces.Contains(false)) left.Append(key).Append(OfList(pieces[false], piece => piece)).Append(end);
        }
        unknown = left.ToString();
        if (unknown.Length == 0) return text;
        DravoLog.Error($"unknown in a save, and left there: {unknown}");
        return known.ToString();
    }

    private static int[]? Numbers(ReadOnlySpan<char> piece, int count)
    {
        var (numbers, found) = (new int[count], 0);
        foreach (var part in piece.Split('_'))
        {
            if (found == count) break;
            if (!int.TryParse(piece[part], out numbers[found++])) return null;
        }
        return found == count ? numbers : null;
    }
}
