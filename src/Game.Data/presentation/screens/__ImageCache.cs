namespace Game.Data;

/// <summary>
/// A sprite and its name. Sprites from the content folder are looked up at every access: so their pictures stay in memory only while something
/// shows them, not as long as an atlas lists them.
/// </summary>
public readonly struct __ImageCache(Sprite? assignedSprite, string name)
{
    public Sprite sprite => assignedSprite ?? Content.Sprite(name)!;
    public string spriteName => name;
}
