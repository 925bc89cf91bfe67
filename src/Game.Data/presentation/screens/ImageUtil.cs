namespace Game.Data;

/// <summary>Pictures by name. All atlases are known from the start; a picture itself is read when it is first drawn.</summary>
public static class ImageUtil
{
    /// <summary>Shows the named picture, or none when there is no such one.</summary>
    public static void SetSprite(Image image, string spriteName)
    {
        image.sprite = GetSprite(spriteName);
        if (image.sprite == null) DravoLog.Error($"没有找到:{spriteName}的图片资源,尝试更新图片资源或者检查是否资源丢失");
    }

    /// <summary>Where an item names a picture for each of its grades, the first stands for it.</summary>
    public static Sprite? GetSprite(string imageName)
    {
        if (imageName.IndexOf(',') is > 0 and var end) imageName = imageName[..end];
        return HasImage(imageName) ? Content.Sprite(imageName) : null;
    }

    public static bool HasImage(string imageName) => Content.HasSprite(imageName);

    /// <summary>All pictures of an atlas; null when there is no such one.</summary>
    public static List<Sprite>? GetSpritesAt(string folderName)
        => All(Content.SpriteNames(folderName)) is { Count: > 0 } found ? found : null;

    public static List<Sprite> GetSpriteWithPrefix(string prefix)
        => All(Content.SpriteNames().Where(name => name.StartsWith(prefix, StringComparison.Ordinal)));

    /// <summary>Has the battle's pictures read before they are seen.</summary>
    public static void LoadInGame()
    {
        foreach (var picture in (GetSpritesAt("InGame") ?? []).Select(sprite => sprite.Picture).Distinct()) picture.ReadAhead();
    }

    private static List<Sprite> All(IEnumerable<string> names) => names.Select(Content.Sprite).OfType<Sprite>().ToList();
}
