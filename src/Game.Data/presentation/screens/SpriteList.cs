using System.Collections;

namespace Game.Data;

/// <summary>
/// The sprites of an atlas. Templates list them by file below "Sprites" and by the beginning of their names: "Cards/*, InGame/num_*". New
/// sprites in a file are included automatically.
/// </summary>
public sealed class SpriteList : IReadOnlyList<Sprite>
{
    private readonly List<__ImageCache> entries = [];

    public int Count => entries.Count;
    public Sprite this[int index] => entries[index].sprite;
    internal IReadOnlyList<__ImageCache> Entries => entries;

    public void Add(Sprite sprite) => entries.Add(new __ImageCache(sprite, sprite.Name));

    public IEnumerator<Sprite> GetEnumerator() => entries.Select(static entry => entry.sprite).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public static bool TryParse(string text, out SpriteList list)
    {
        list = new SpriteList();
        foreach (var part in text.Split(',', StringSplitOptions.TrimEntries))
        {
            if (part.Split('/') is not [var file, [.. var prefix, '*']]) return false;
            var previousCount = list.Count;
            list.entries.AddRange(Content.SpriteNames(file).Where(name => name.StartsWith(prefix, StringComparison.Ordinal))
                .Select(static name => new __ImageCache(null, name)));
            if (list.Count == previousCount) return false;
        }
        return true;
    }
}
