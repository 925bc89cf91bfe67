namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The engine's log: one event per line, printed to the console unless a test turns that off.</summary>
public static class Log
{
    /// <summary>Raised for every line. A handler that logs is not called again for its own line.</summary>
    public static event Action<LogLevel, string>? LineWritten;
    public static bool IsQuiet { get; set; }
    /// <summary>Whether information is printed too, not only what went wrong.</summary>
    public static bool PrintsInfo { get; set; }

    [ThreadStatic] private static bool isNotifying;

    internal static void Reset()
    {
        LineWritten = null;
        PrintsInfo = false;
    }

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warn(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Write(LogLevel level, string text)
    {
        if (!IsQuiet && (PrintsInfo || level != LogLevel.Info)) Print(level == LogLevel.Error ? Console.Error : Console.Out, text);
        if (isNotifying || LineWritten == null) return;
        isNotifying = true;
        try
        {
            LineWritten(level, text);
        }
        catch (Exception error)
        {
            // Rethrowing could end the game, because most errors are logged inside a catch block.
            Print(Console.Error, $"who listens to the log failed: {error}");
        }
        finally
        {
            isNotifying = false;
        }
    }

    /// <summary>Ignores write errors: desktops often redirect a game's output to a file, and the disk may be full.</summary>
    private static void Print(TextWriter console, string text)
    {
        try
        {
            console.WriteLine(text);
        }
        catch (Exception)
        {
        }
    }
}
