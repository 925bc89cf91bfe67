using System.Numerics;

namespace Engine;

public static partial class Content
{
    /// <summary>A sprite's line in an atlas file: its picture, and the part of it that it shows.</summary>
    private sealed record AtlasEntry(
        string Atlas, string Picture, int Width, int Height, Vector4 Source, Vector2 Size, Vector4? Borders, float Padding);

    private static readonly Lock SpriteLock = new();
    private static readonly Cache<Sprite> Sprites = new();
    private static readonly Cache<Picture> Pictures = new();
    private static Dictionary<string, AtlasEntry>? atlasEntries;
    private static ILookup<string, string>? spriteNames;
    private static string variant = "";

    /// <summary>The current language. A sprite with a variant for it, such as "logo@en", is replaced by that variant.</summary>
    public static string Variant
    {
        get => variant;
        set
        {
            if (variant == value) return;
            lock (SpriteLock)
            {
                variant = value;
                Sprites.Clear();
            }
            // Loaded templates refer to the sprites of the former language.
            Templates.Clear();
        }
    }

    /// <summary>A sprite by name, in whichever atlas it lies. Its picture is read when it is first drawn.</summary>
    public static Sprite? Sprite(string name)
    {
        if (Sprites.TryGet(name, out var cachedSprite)) return cachedSprite;
        // The lock keeps a background thread from storing a sprite of the former language after the language has changed.
        using var lockScope = SpriteLock.EnterScope();
        var entries = GetAtlasEntries();
        if (!entries.TryGetValue($"{name}@{variant}", out var entry) && !entries.TryGetValue(name, out entry))
        {
            LogMissing("sprite", name);
            return Sprites.Set(name, null);
        }
        var file = Path.Combine(Folder, "Sprites", entry.Picture);
        if (!Pictures.TryGet(file, out var picture)) picture = Pictures.Set(file, new Picture(file, entry.Width, entry.Height));
        return Sprites.Set(name, new Sprite
        {
            Name = name,
            Picture = picture!,
            Source = entry.Source,
            Size = entry.Size,
            Borders = entry.Borders,
            Padding = entry.Padding,
        });
    }

    /// <summary>The names of the sprites in an atlas file, without their language variants.</summary>
    public static IEnumerable<string> SpriteNames(string atlas)
    {
        lock (SpriteLock)
        {
            spriteNames ??= GetAtlasEntries().Where(static sprite => !sprite.Key.Contains('@'))
                .ToLookup(static sprite => sprite.Value.Atlas, static sprite => sprite.Key);
            return spriteNames[atlas];
        }
    }

    /// <summary>Logs an error for each missing atlas picture, and for each sprite that reaches beyond its picture.</summary>
    internal static void CheckPictures()
    {
        var missing = new HashSet<string>();
        foreach (var (name, entry) in GetAtlasEntries())
        {
            if (missing.Contains(entry.Picture)) continue;
            if (!File.Exists(Path.Combine(Folder, "Sprites", entry.Picture)))
            {
                missing.Add(entry.Picture);
                Log.Error($"there is no picture {entry.Picture}");
            }
            else if (entry.Source.X + entry.Source.Z > entry.Width || entry.Source.Y + entry.Source.W > entry.Height)
            {
                Log.Error($"the sprite {name} reaches beyond {entry.Picture}");
            }
        }
    }

    private static Dictionary<string, AtlasEntry> GetAtlasEntries()
    {
        lock (SpriteLock)
        {
            if (atlasEntries != null) return atlasEntries;
            var entries = new Dictionary<string, AtlasEntry>(4096);
            var folder = Path.Combine(Folder, "Sprites");
            if (Directory.Exists(folder))
            {
                foreach (var atlas in Directory.GetFiles(folder, "*.atlas").Order(StringComparer.Ordinal)) ReadAtlas(atlas, entries);
            }
            atlasEntries = entries;
            return entries;
        }
    }

    /// <summary>
    /// Reads an atlas file. A line "image FILE WIDTH HEIGHT SCALE" begins a picture. Each line after it is a sprite: name, position and size
    /// in picture pixels, then its borders and how far it reaches beyond its widget, in layout pixels.
    /// </summary>
    private static void ReadAtlas(string file, Dictionary<string, AtlasEntry> entries)
    {
        var picture = "";
        var width = 0;
        var height = 0;
        var scale = 1f;
        var name = Path.GetFileNameWithoutExtension(file);
        var lineNumber = 0;
        foreach (var line in File.ReadLines(file))
        {
            lineNumber++;
            var columns = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (columns.Length == 0) continue;
            if (columns is ["image", var path, var widthText, var heightText, var scaleText])
            {
                picture = path;
                width = (int)Parse(widthText);
                height = (int)Parse(heightText);
                scale = Parse(scaleText);
                continue;
            }
            if (columns.Length != 10 || scale <= 0)
            {
                Log.Error($"{Path.GetFileName(file)}({lineNumber}): \"{line}\" is not a sprite");
                continue;
            }
            var source = new Vector4(Parse(columns[1]), Parse(columns[2]), Parse(columns[3]), Parse(columns[4]));
            Vector4? borders = columns[5] == "-" ? null : new Vector4(Parse(columns[5]), Parse(columns[6]), Parse(columns[7]), Parse(columns[8]));
            var size = new Vector2(source.Z, source.W) / scale;
            var entry = new AtlasEntry(name, picture, width, height, source, size, borders, Parse(columns[9]));
            if (!entries.TryAdd(columns[0], entry)) Log.Error($"{Path.GetFileName(file)}({lineNumber}): there is another sprite {columns[0]}");
        }

        static float Parse(string text) => FieldText.TryParseNumber(text, out var number) ? number : 0;
    }

    private static void ResetSprites()
    {
        Sprites.Clear();
        Pictures.Clear();
        atlasEntries = null;
        spriteNames = null;
        variant = "";
    }
}
