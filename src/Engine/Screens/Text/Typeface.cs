namespace Engine;

/// <summary>The glyph of a character, in the first font that has it.</summary>
internal readonly record struct Glyph(FontFile Font, int Index, float Advance);

/// <summary>A font family in one weight. Characters that it lacks are taken from other fonts.</summary>
internal sealed class Typeface
{
    public const string DefaultFamily = "Noto";
    public const int DefaultWeight = 500;

    private static readonly List<FontFile> Files = [];
    private static readonly Dictionary<(string, int), Typeface> CachedTypefaces = [];
    private static string? contentFolder, fontFolder;

    private readonly FontFile[] fonts;
    private readonly Dictionary<int, Glyph> glyphs = [];

    public static Typeface Default => Find(DefaultFamily, DefaultWeight);

    private Typeface(FontFile[] fonts) => this.fonts = fonts;

    /// <summary>
    /// Finds the family whose name begins with <paramref name="family"/>, in the nearest weight. Its other weights come next as fallbacks,
    /// then the other families.
    /// </summary>
    public static Typeface Find(string family, int weight)
    {
        RefreshFiles();
        if (CachedTypefaces.TryGetValue((family, weight), out var cachedTypeface)) return cachedTypeface;
        var typeface = Create(family, weight);
        CachedTypefaces[(family, weight)] = typeface;
        return typeface;
    }

    private static Typeface Create(string family, int weight)
    {
        var fonts = Files
            .OrderBy(font => font.Family.StartsWith(family, StringComparison.OrdinalIgnoreCase) ? 0 : 1)
            // Of two equally near weights the heavier wins: a lighter character would look like a mistake among heavier ones.
            .ThenBy(font => Math.Abs(font.Weight - weight) * 2 + (font.Weight < weight ? 1 : 0))
            .ToArray();
        return new Typeface(fonts);
    }

    /// <summary>The glyph of a character. If no font has it, the first font's box for missing characters.</summary>
    public Glyph? GlyphOf(int character)
    {
        if (fonts.Length == 0) return null;
        if (glyphs.TryGetValue(character, out var cachedGlyph)) return cachedGlyph;
        var font = fonts[0];
        var glyphIndex = 0;
        for (var i = 0; i < fonts.Length && glyphIndex == 0; i++)
        {
            glyphIndex = fonts[i].GlyphOf(character);
            if (glyphIndex != 0) font = fonts[i];
        }
        var glyph = new Glyph(font, glyphIndex, font.Advance(glyphIndex));
        glyphs[character] = glyph;
        return glyph;
    }

    private static void RefreshFiles()
    {
        if (contentFolder == Content.Folder) return;
        contentFolder = Content.Folder;
        // The content folder of a test may have no fonts: use the game's.
        var newFontFolder = Path.Combine(contentFolder, "fonts");
        if (!Directory.Exists(newFontFolder)) newFontFolder = Path.Combine(Folders.FindContent(), "fonts");
        if (Files.Count > 0 && fontFolder == newFontFolder) return;
        fontFolder = newFontFolder;
        Files.Clear();
        CachedTypefaces.Clear();
        if (Directory.Exists(newFontFolder))
        {
            foreach (var path in Directory.GetFiles(newFontFolder, "*.ttf").Order(StringComparer.Ordinal))
            {
                if (FontFile.Open(path, Files.Count) is { } font) Files.Add(font);
            }
        }
        if (Files.Count == 0) Log.Warn("there are no fonts: texts stay invisible");
    }
}
