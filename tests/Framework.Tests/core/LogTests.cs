namespace Game.Tests;

public sealed class LogTests
{
    [Fact]
    public void A_log_line_formats_values_of_every_type()
    {
        using var world = new TestWorld();
        world.Clock.Now = new DateTime(2026, 3, 14, 9, 12, 5, 250);
        var lines = CollectLines();

        DravoLog.Log("load", 3, null, 1f / 3);
        DravoLog.Warning(new[] { 1, 2 }, new List<object> { "a", Array.Empty<int>() });
        DravoLog.Error();

        Assert.Equal(
        [
            (LogLevel.Info, " [load]  [3]  [Null]  [0.3333333] [时间: 12:05.2500]"),
            (LogLevel.Warning, " [Array: [1] , [2] ]  [List: [a] , [Array:] ] [时间: 12:05.2500]"),
        ], lines);
    }

    [Fact]
    public void A_closed_log_is_silent()
    {
        using var world = new TestWorld();
        var lines = CollectLines();

        DravoLog.Close();
        DravoLog.Error("lost");
        DravoLog.Open();
        DravoLog.Log("heard");

        Assert.StartsWith(" [heard]", Assert.Single(lines).Text);
    }

    [Fact]
    public void A_failing_console_does_not_end_the_game()
    {
        using var world = new TestWorld();
        var (console, closedWriter) = (Console.Error, new StringWriter());
        closedWriter.Dispose();
        Console.SetError(closedWriter);
        Log.IsQuiet = false;
        try
        {
            Log.Error("heard");
        }
        finally
        {
            Log.IsQuiet = true;
            Console.SetError(console);
        }
        Assert.Equal("heard", world.TakeError());
    }

    private static List<(LogLevel Level, string Text)> CollectLines()
    {
        var lines = new List<(LogLevel, string)>();
        Log.LineWritten += (level, text) => lines.Add((level, text));
        return lines;
    }
}
