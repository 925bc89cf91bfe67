using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The build's settings for downloadable assets: the version in the file names, and the source.</summary>
public sealed class ABConfig
{
    /// <summary>The content path of the settings.</summary>
    public const string CONFIG_PATH = "AssetBundle/config";

    public string version = "";
    public ABPath pathType;

    /// <summary>Invalid text counts as empty.</summary>
    public void ParseConfig(string text)
    {
        if (Json.Read(text) is JsonObject settings)
        {
            version = settings.Text("version");
            pathType = (ABPath)settings.Int("pathType", (int)ABPath.测试);
        }
        if (version == "") CreatVersion();
    }

    /// <summary>Only saved in developer mode.</summary>
    public void SaveConfig()
    {
        if (version == "") CreatVersion();
        if (!Platform.Current.IsEditor) return;
        var path = Path.Combine(Content.Folder, CONFIG_PATH + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, Json.Write(new JsonObject { ["version"] = version, ["pathType"] = Texts.Of((int)pathType) }));
    }

    /// <summary>The current date.</summary>
    public void CreatVersion() => version = Time.Clock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
}
