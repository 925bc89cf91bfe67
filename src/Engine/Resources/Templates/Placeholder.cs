namespace Engine;

/// <summary>A name in curly brackets, "{text}" or "{size=30}", for which a use of the template gives the value.</summary>
internal readonly record struct Placeholder(Range Place, string Name, string? Default)
{
    /// <summary>Finds the first placeholder from an index on. Brackets around anything but a name, such as "{0}", are plain text.</summary>
    public static Placeholder? Find(string text, int from = 0)
    {
        for (var open = text.IndexOf('{', from); open >= 0; open = text.IndexOf('{', open + 1))
        {
            var end = open + 1;
            while (end < text.Length && (char.IsAsciiLetterOrDigit(text[end]) || text[end] == '_')) end++;
            if (end == open + 1 || end == text.Length || char.IsAsciiDigit(text[open + 1])) continue;
            var name = text[(open + 1)..end];
            if (text[end] == '}') return new Placeholder(open..(end + 1), name, null);
            if (text[end] != '=') continue;
            var close = text.IndexOf('}', end);
            if (close > 0) return new Placeholder(open..(close + 1), name, text[(end + 1)..close]);
        }
        return null;
    }

    public static void Collect(string text, HashSet<string> names)
    {
        for (var found = Find(text); found is { } one; found = Find(text, one.Place.End.Value)) names.Add(one.Name);
    }
}
