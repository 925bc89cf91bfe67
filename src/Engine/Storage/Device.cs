using System.Reflection;

namespace Engine;

/// <summary>Information about the computer the game runs on. The desktop window and tests supply their own subclasses.</summary>
public class Device
{
    private const string IdKey = "device";

    public static Device Current { get; set; } = new();

    /// <summary>A random id, generated once per installation.</summary>
    public virtual string Id
    {
        get
        {
            if (!Preferences.Has(IdKey)) Preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
            return Preferences.Get(IdKey)!;
        }
    }

    public virtual string Name => Environment.MachineName;
    /// <summary>The language of the desktop: "zh-CN", "en-GB".</summary>
    public virtual string Language { get; } = FindLanguage();
    public virtual string GameVersion { get; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>The label of a key in the player's own keyboard layout: what is Q on an English keyboard is A on a French one.</summary>
    public virtual string NameOf(Key key) => key.ToString();

    /// <summary>Reads the language from the first of these environment variables that is set, for example "zh_CN.UTF-8".</summary>
    private static string FindLanguage()
    {
        foreach (var variable in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
        {
            if (Environment.GetEnvironmentVariable(variable) is not { Length: > 1 } setting) continue;
            var name = setting.Split('.', '@')[0];
            return name is "C" or "POSIX" ? "en" : name.Replace('_', '-');
        }
        return "en";
    }
}
