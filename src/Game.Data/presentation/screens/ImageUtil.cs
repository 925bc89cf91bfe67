using System.Collections;
using System.Diagnostics;

namespace Game.Data;

/// <summary>
/// Finds pictures by name in the loaded atlases: those of the menus from the start, that of the battle once one begins. If an item lists a
/// picture for each of its grades, separated by commas, the first one is used.
/// </summary>
public static class ImageUtil
{
    private const string AtlasFolder = "UIPrefabs/Atals";
    private const string BattleAtlas = "InGame";
    private const float SecondsBetweenPictures = 0.1f;

    public static readonly List<AtlasMap> atlasMapCache = [];
    public static readonly Dictionary<string, __ImageCache> imageCache = [];

    /// <summary>Whether all atlases, or all of the menus, were loaded before.</summary>
    public static bool HasLoaded { get; private set; }

    private static bool IsFilled => HasLoaded && imageCache.Count > 0;

    static ImageUtil() => World.AfterReset += static () =>
    {
        atlasMapCache.Clear();
        imageCache.Clear();
        HasLoaded = false;
    };

    /// <summary>Shows the named picture, or none if it doesn't exist.</summary>
    public static void SetSprite(Image image, string spriteName)
    {
        var sprite = Find(spriteName);
        if (sprite == null)
        {
            if (DataManager.Instance.OrNull() is { isGaming: true })
            {
                LoadInGame();
            }
            else
            {
                imageCache.Clear();
                LoadInUI();
            }
            sprite = Find(spriteName);
        }
        image.sprite = sprite;
        if (sprite == null) DravoLog.Error($"没有找到:{spriteName}的图片资源,尝试更新图片资源或者检查是否资源丢失");
    }

    public static Sprite? GetSprite(string imageName)
    {
        if (Find(imageName) is { } cachedSprite) return cachedSprite;
        LoadAll();
        return Find(imageName);
    }

    public static bool HasImage(string imageName) => GetSprite(imageName) != null;

    /// <summary>All pictures of an atlas, or null if it isn't loaded.</summary>
    public static IReadOnlyList<Sprite>? GetSpritesAt(string folderName)
    {
        LoadAll();
        return atlasMapCache.Find(atlas => atlas.mAtalsName == folderName)?.Sprites;
    }

    public static List<Sprite> GetSpriteWithPrefix(string prefix)
    {
        LoadAll();
        return [.. imageCache.Where(entry => entry.Key.StartsWith(prefix, StringComparison.Ordinal)).Select(static entry => entry.Value.sprite)];
    }

    public static void LoadAll() => Load(static _ => true);

    public static void LoadInUI() => Load(static atlas => atlas.Object.Name != BattleAtlas);

    /// <summary>Adds the battle's pictures, and preloads them before they are shown.</summary>
    public static void LoadInGame()
    {
        if (ReadAtlases().Find(static atlas => atlas.Object.Name == BattleAtlas) is not { } battle) return;
        if (!atlasMapCache.Contains(battle)) atlasMapCache.Add(battle);
        CacheSprites(battle);
        foreach (var picture in battle.Sprites.Select(static sprite => sprite.Picture).Distinct()) picture.ReadAhead();
    }

    /// <summary>
    /// Preloads the pictures of sprites that a screen will show. They follow each other slowly, because a software driver takes a whole frame for a
    /// large one.
    /// </summary>
    public static IEnumerator PreloadPictures(IEnumerable<Sprite?> sprites)
    {
        foreach (var picture in sprites.OfType<Sprite>().Select(static sprite => sprite.Picture).Distinct().ToArray())
        {
            if (picture.DeviceData != null) continue;
            picture.ReadAhead();
            yield return Wait.Seconds(SecondsBetweenPictures);
        }
    }

    /// <summary>Loads the atlases, one in each frame.</summary>
    public static IEnumerator LoadAllAync()
    {
        if (IsFilled) yield break;
        var start = Stopwatch.GetTimestamp();
        var atlases = ReadAtlases();
        yield return null;
        if (!PrepareCache(atlases)) yield break;
        foreach (var atlas in atlases)
        {
            AddAtlas(atlas);
            yield return null;
        }
        EndLoading(start);
        yield return null;
    }

    private static void Load(Func<AtlasMap, bool> isWanted)
    {
        if (IsFilled) return;
        var start = Stopwatch.GetTimestamp();
        var atlases = ReadAtlases();
        if (!PrepareCache(atlases)) return;
        foreach (var atlas in atlases.Where(isWanted)) AddAtlas(atlas);
        EndLoading(start);
    }

    private static List<AtlasMap> ReadAtlases()
        => [.. Content.FileNames(AtlasFolder).Select(static name => Content.Template($"{AtlasFolder}/{name}")?.Get<AtlasMap>()).OfType<AtlasMap>()];

    /// <summary>Empties the list of loaded atlases for the new ones. Without any it returns false, and keeps the list.</summary>
    private static bool PrepareCache(List<AtlasMap> atlases)
    {
        if (atlases.Count == 0)
        {
            DravoLog.Error("没有找到图片资源");
            return false;
        }
        atlasMapCache.Clear();
        return true;
    }

    private static void EndLoading(long start)
    {
        DravoLog.Log($"加载图片资源，使用了 {Texts.Of((float)Stopwatch.GetElapsedTime(start).TotalSeconds)}s");
        HasLoaded = true;
    }

    private static void AddAtlas(AtlasMap atlas)
    {
        atlasMapCache.Add(atlas);
        CacheSprites(atlas);
    }

    private static void CacheSprites(AtlasMap atlas)
    {
        foreach (var entry in atlas.Sprites.Entries) imageCache[entry.spriteName] = entry;
    }

    private static Sprite? Find(string name)
    {
        var commaIndex = name.IndexOf(',');
        if (commaIndex > 0) name = name[..commaIndex];
        return imageCache.TryGetValue(name, out var entry) ? entry.sprite : null;
    }
}
