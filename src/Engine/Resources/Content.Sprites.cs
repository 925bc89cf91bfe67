using System.Numerics;

namespace Engine;

public static partial class Content
{
    /// <summary>A sprite's line in an atlas file: its picture and its place there.</summary>
    private sealed record SpritePlace(
        string Atlas, string Picture, int Width, int Height, Vector4 Source, Vector2 Size, Vector4? Borders, float Padding);

    private static readonly Lock SpriteGate = new();
    private static readonly Cache<Sprite> Sprites = new();
    private static readonly Cache<Picture> Pictures = new();
    private static Dictionary<string, SpritePlace>? spritePlaces;
    private static ILookup<string, string>? spriteNames;
    private static string variant = "";

    /// <summary>The current language. A sprite with a variant for it, such as "logo@en", is replaced by that variant.</summary>
    public static string Variant
    {
        get => variant;
        set
        {
            if (variant == value) return;
            lock (SpriteGate)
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
        if (Sprites.TryGet(name, out var known)) return known;
        // The lock keeps a background thread from storing a sprite of the former language after the language has changed.
        using var gate = SpriteGate.EnterScope();
        var places = SpritePlaces();
        if (!places.TryGetValue($"{name}@{variant}", out var place) && !places.TryGetValue(name, out place))
        {
            LogMissing("sprite", name);
            return Sprites.Set(name, null);
        }
        var file = Path.Combine(Folder, "Sprites", place.Picture);
        if (!Pictures.TryGet(file, out var picture)) picture = Pictures.Set(file, new Picture(file, place.Width, place.Height));
        return Sprites.Set(name, new Sprite
        {
            Name = name,
            Picture = picture!,
            Source = place.Source,
            Size = place.Size,
            Borders = place.Borders,
            Padding = place.Padding,
        });
    }

    /// <summary>The names of the sprites in an atlas file, without their language variants.</summary>
    public static IEnumerable<string> SpriteNames(string atlas)
    {
        lock (SpriteGate)
        {
            spriteNames ??= SpritePlaces().Where(static sprite => !sprite.Key.Contains('@'))
                .ToLookup(static sprite => sprite.Value.Atlas, static sprite => sprite.Key);
            return spriteNames[atlas];
        }
    }

    /// <summary>Logs an error for each missing atlas picture, and for each sprite that reaches beyond its picture.</summary>
    internal static void CheckPictures()
    {
        var missing = new HashSet<string>();
        foreach (var (name, place) in SpritePlaces())
        {
            if (missing.Contains(place.Picture)) continue;
            if (!File.Exists(Path.Combine(Folder, "Sprites", place.Picture)))
            {
                missing.Add(place.Picture);
                Log.Error($"there is no picture {place.Picture}");
            }
            else if (place.Source.X + place.Source.Z > place.Width || place.Source.Y + place.Source.W > place.Height)
            {
                Log.Error($"the sprite {name} reaches beyond {place.Picture}");
            }
        }
    }

    private static Dictionary<string, SpritePlace> SpritePlaces()
    {
        lock (SpriteGate)
        {
            if (spritePlaces != null) return spritePlaces;
            var found = new Dictionary<string, SpritePlace>(4096);
            var folder = Path.Combine(Folder, "Sprites");
            if (Directory.Exists(folder))
            {
                foreach (var atlas in Directory.GetFiles(folder, "*.atlas").Order(StringComparer.Ordinal)) ReadAtlas(atlas, found);
            }
            return spritePlaces = found;
        }
    }

    /// <summary>
    /// Reads an atlas file. A line "image FILE WIDTH HEIGHT SCALE" begins a picture. Each line after it is a sprite: name, place and size
    /// in picture pixels, then its borders and how far it reaches beyond its widget, in layout pixels.
    /// </summary>
    private static void ReadAtlas(string file, Dictionary<string, SpritePlace> found)
    {
        var (picture, width, height, scale) = ("", 0, 0, 1f);
        var name = Path.GetFileNameWithoutExtension(file);
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            var parts = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (parts.Length == 0) continue;
            if (parts is ["image", var path, var w, var h, var factor])
            {
                picture = path;
                width = (int)Number(w);
                height = (int)Number(h);
                scale = Number(factor);
                continue;
            }
            if (parts.Length != 10 || scale <= 0)
            {
                Log.Error($"{Path.GetFileName(file)}({number}): \"{line}\" is no sprite");
                continue;
            }
            var source = new Vector4(Number(parts[1]), Number(parts[2]), Number(parts[3]), Number(parts[4]));
            Vector4? borders = parts[5] == "-" ? null : new Vector4(Number(parts[5]), Number(parts[6]), Number(parts[7]), Number(parts[8]));
            var size = new Vector2(source.Z, source.W) / scale;
            var place = new SpritePlace(name, picture, width, height, source, size, borders, Number(parts[9]));
            if (!found.TryAdd(parts[0], place)) Log.Error($"{Path.GetFileName(file)}({number}): there is another sprite {parts[0]}");
        }

        static float Number(string text) => FieldText.TryParseNumber(text, out var number) ? number : 0;
    }

    private static void ResetSprites()
    {
        Sprites.Clear();
        Pictures.Clear();
        spritePlaces = null;
        spriteNames = null;
        variant = "";
    }
}
