namespace Game.Framework;

public enum UConfigType { NONE, XML, PREFAB, TEXT, IMAGE }

/// <summary>The game's folders: its content, and the player's data.</summary>
public static class UPathConfig
{
    public static string PATH_DIR_LOCAL => Content.Folder;
    public static string PATH_DIR_EXTERN => Folders.Data ?? Path.GetTempPath().TrimEnd('/');
    public static string PATH_DIR_TEMP => PATH_DIR_EXTERN + "/temp/";

    public static string getDirPath(UConfigType type) => PATH_DIR_EXTERN + type switch
    {
        UConfigType.XML => "/XML/",
        UConfigType.PREFAB => "/PREFAB/",
        UConfigType.TEXT => "/TEXT/",
        UConfigType.IMAGE => "/IMG/",
        _ => "/",
    };
}
