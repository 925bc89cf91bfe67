namespace Engine;

/// <summary>The text that was cut or copied last, shared with the player's other programs while there is a window.</summary>
public static class Clipboard
{
    private static string localText = "";

    /// <summary>Set by the window; without one the text stays in the game.</summary>
    public static (Func<string> Read, Action<string> Write)? SystemAccess { get; set; }

    public static string Text
    {
        get => SystemAccess?.Read() ?? localText;
        set
        {
            localText = value;
            SystemAccess?.Write(value);
        }
    }
}
