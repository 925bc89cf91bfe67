namespace Game.Framework;

/// <summary>A group of sounds with a limit on how many play at once.</summary>
public sealed class UDataSoundGroup : UDataBase
{
    public const string name_名字 = "name";
    public const string count_数量 = "count";
    public const string path_路径 = "path";
    public const string info_说明 = "info";

    public int count { get; set; }
    /// <summary>Prefix for the file names of its sounds, including a trailing "/" if needed.</summary>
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
