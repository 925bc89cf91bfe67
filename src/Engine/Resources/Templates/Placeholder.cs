namespace Engine;

/// <summary>A name in curly brackets, "{text}" or "{size=30}", for which a use of the template gives the value.</summary>
internal readonly record struct Placeholder(Range Range, string Name, string? Default)
{
    /// <summary>Finds the first placeholder from an index on. Brackets around anything but a name, such as "{0}", are plain text.</summary>
    public static Placeholder? Find(string text, int startIndex = 0)
    {
        for (var openBrace = text.IndexOf('{', startIndex); openBrace >= 0; openBrace = text.IndexOf('{', openBrace + 1))
        {
            var nameStart = openBrace + 1;
            var nameEnd = nameStart;
            while (nameEnd < text.Length && (char.IsAsciiLetterOrDigit(text[nameEnd]) || text[nameEnd] == '_')) nameEnd++;
            if (nameEnd == nameStart || nameEnd == text.Length || char.IsAsciiDigit(text[nameStart])) continue;
            var name = text[nameStart..nameEnd];
            if (text[nameEnd] == '}') return new Placeholder(openBrace..(nameEnd + 1), name, null);
            if (text[nameEnd] != '=') continue;
            var closeBrace = text.IndexOf('}', nameEnd);
            if (closeBrace > 0) return new Placeholder(openBrace..(closeBrace + 1), name, text[(nameEnd + 1)..closeBrace]);
        }
        return null;
    }

    public static void CollectNames(string text, HashSet<string> names)
    {
        var match = Find(text);
        while (match is { } placeholder)
        {
            names.Add(placeholder.Name);
            match = Find(text, placeholder.Range.End.Value);
        }
    }
}
