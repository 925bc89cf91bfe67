using System.Reflection;

namespace Engine;

/// <summary>What the game asks of the computer it runs on. The window brings a fuller one; tests bring their own.</summary>
public class Device
{
    private const string IdKey = "device";

    public static Device Current { get; set; } = new();

    /// <summary>Made once for this installation.</summary>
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

    /// <summary>What stands on a key of the player's own keyboard: where English ones have Q, French ones have A.</summary>
    public virtual string NameOf(Key key) => key.ToString();

    /// <summary>The first of the variables in which desktops tell it: "zh_CN.UTF-8".</summary>
    private static string FindLanguage()
    {
        foreach (var variable in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
        {
            if (Environment.GetEnvironmentVariable(variable) is not { Length: > 1 } told) continue;
            var name = told.Split('.', '@')[0];
            return name is "C" or "POSIX" ? "en" : name.Replace('_', '-');
        }
        return "en";
    }
}
