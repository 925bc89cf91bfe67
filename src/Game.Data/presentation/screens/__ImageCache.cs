namespace Game.Data;

/// <summary>
/// A sprite and its name. Those of the content folder are looked up when they are asked for: their pictures stay in memory as long as
/// something shows them, not as long as an atlas lists them.
/// </summary>
public readonly struct __ImageCache(Sprite? given, string name)
{
    public Sprite sprite => given ?? Content.Sprite(name)!;
    public string spriteName => name;
}
