using System.Collections;
using System.Globalization;
using System.Text;

namespace Game.Framework;

/// <summary>
/// The log for new game code. Each entry joins any number of values into one line, which <see cref="Dravo.Tool.DravoToolView"/> shows too. Lines
/// written with the engine's <see cref="Engine.Log"/> don't appear there.
/// </summary>
public static class DravoLog
{
    private static readonly StringBuilder strBuild = new();
    private static readonly bool hasTime = true;
    private static bool isOpen = true;

    static DravoLog() => World.AfterReset += Open;

    public static bool IsOpen => isOpen;

    public static void Open() => isOpen = true;
    public static void Close() => isOpen = false;

    public static void Log(params object?[]? values) => PrintLog(LogLevel.Info, values);
    public static void Warning(params object?[]? values) => PrintLog(LogLevel.Warning, values);
    public static void Error(params object?[]? values) => PrintLog(LogLevel.Error, values);

    private static void PrintLog(LogLevel level, object?[]? values)
    {
        // Log(null) passes null instead of a list with one null.
        values ??= [null];
        if (!isOpen || values.Length == 0) return;
        // During start-up, tables are loaded in the background and may log at the same time.
        lock (strBuild)
        {
            strBuild.Clear();
            foreach (var value in values) AddItem(value);
            if (hasTime) strBuild.Append(CultureInfo.InvariantCulture, $"[时间: {Time.Clock.Now:mm:ss.ffff}]");
            var line = strBuild.ToString();
            // First, so that this line comes before anything that the log's listeners write.
            Dravo.Tool.DravoToolView.Log(line);
            Engine.Log.Write(level, line);
        }
    }

    private static void AddItem(object? value)
    {
        strBuild.Append(" [");
        switch (value)
        {
            case null: strBuild.Append("Null"); break;
            case Array { Rank: 1 } array: AppendItems("Array:", array); break;
            case IList list and not Array: AppendItems("List:", list); break;
            case float number: strBuild.Append(Texts.Of(number)); break;
            default: strBuild.Append(CultureInfo.InvariantCulture, $"{value}"); break;
        }
        strBuild.Append("] ");
    }

    private static void AppendItems(string label, IList items)
    {
        strBuild.Append(label);
        for (var i = 0; i < items.Count; i++)
        {
            if (i > 0) strBuild.Append(',');
            AddItem(items[i]);
        }
    }
}
