using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>What a build knows of its downloadable assets: the version in their files' names, and where they come from.</summary>
public sealed class ABConfig
{
    /// <summary>The text among the game's content that holds it.</summary>
    public const string CONFIG_PATH = "AssetBundle/config";

    public string version = "";
    public ABPath pathType;

    /// <summary>A text that can't be read counts as an empty one.</summary>
    public void ParseConfig(string text)
    {
        if (Json.Read(text) is JsonObject settings)
        {
            version = settings.Text("version");
            pathType = (ABPath)settings.Int("pathType", (int)ABPath.测试);
        }
        if (version == "") CreatVersion();
    }

    /// <summary>Only a developer's own game writes it.</summary>
    public void SaveConfig()
    {
        if (version == "") CreatVersion();
        if (!Platform.Current.IsEditor) return;
        var path = Path.Combine(Content.Folder, CONFIG_PATH + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, Json.Write(new JsonObject { ["version"] = version, ["pathType"] = Texts.Of((int)pathType) }));
    }

    /// <summary>The day on which it is made.</summary>
    public void CreatVersion() => version = Time.Clock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
}
