namespace Engine;

/// <summary>A name in curly brackets, "{text}" or "{size=30}", for which a use of the template gives the value.</summary>
internal readonly record struct Placeholder(Range Range, string Name, string? Default)
{
    /// <summary>Finds the first placeholder from an index on. Brackets around anything but a name, such as "{0}", are plain text.</summary>
    public static Placeholder? Find(string text, int startIndex = 0)
    {
        for (var openBrace = text.IndexOf('{', startIndex); openBrace >= 0; openBrace = text.IndexOf('{', openBrace + 1))
        {
            var nameEnd = openBrace + 1;
            while (nameEnd < text.Length && (char.IsAsciiLetterOrDigit(text[nameEnd]) || text[nameEnd] == '_')) nameEnd++;
            if (nameEnd == openBrace + 1 || nameEnd == text.Length || char.IsAsciiDigit(text[openBrace + 1])) continue;
            var name = text[(openBrace + 1)..nameEnd];
            if (text[nameEnd] == '}') return new Placeholder(openBrace..(nameEnd + 1), name, null);
            if (text[nameEnd] != '=') continue;
            var closeBrace = text.IndexOf('}', nameEnd);
            if (closeBrace > 0) return new Placeholder(openBrace..(closeBrace + 1), name, text[(nameEnd + 1)..closeBrace]);
        }
        return null;
    }

    public static void CollectNames(string text, HashSet<string> names)
    {
        for (var match = Find(text); match is { } placeholder; match = Find(text, placeholder.Range.End.Value)) names.Add(placeholder.Name);
    }
}
