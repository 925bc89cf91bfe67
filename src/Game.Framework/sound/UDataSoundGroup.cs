namespace Game.Framework;

/// <summary>A group of sounds: so many of them can be heard at a time.</summary>
public sealed class UDataSoundGroup : UDataBase
{
    public const string name_名字 = "name";
    public const string count_数量 = "count";
    public const string path_路径 = "path";
    public const string info_说明 = "info";

    public int count { get; set; }
    /// <summary>Stands before the file names of its sounds, with a "/" of its own if one is wanted.</summary>
    public string path { get; set; } = "";
    public string info { get; set; } = "";

    public override void InitValues()
    {
        AddValue(name_名字, name);
        AddValue(count_数量, Texts.Of(count));
        AddValue(path_路径, path);
        AddValue(info_说明, info);
    }
}
