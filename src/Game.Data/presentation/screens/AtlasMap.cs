namespace Game.Data;

/// <summary>An atlas of the templates in "UIPrefabs/Atals": the sprites that are loaded together.</summary>
public sealed class AtlasMap : Component
{
    public string mAtalsName = "";
    public SpriteList spriteList = new();

    public SpriteList Sprites => spriteList;

    public void AddSprite(Sprite sprite) => spriteList.Add(sprite);

    public Sprite? GetSpriteByName(string name) => spriteList.FirstOrDefault(sprite => sprite.Name == name);

    public void SetName(string atlasName) => mAtalsName = atlasName;
}
