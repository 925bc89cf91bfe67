using System.Diagnostics;
using System.Globalization;

namespace Bench;

public static class Measure
{
    /// <summary>The number of limits exceeded so far.</summary>
    public static int ExceededLimits { get; private set; }

    /// <summary>The milliseconds per call: the best of several rounds, because disturbances only make a round longer.</summary>
    public static double Time(int calls, Action action)
    {
        var best = double.MaxValue;
        for (var round = 0; round < 20; round++)
        {
            var stopwatch = Stopwatch.StartNew();
            for (var i = 0; i < calls; i++) action();
            best = Math.Min(best, stopwatch.Elapsed.TotalMilliseconds / calls);
        }
        return best;
    }

    /// <summary>The milliseconds of a single call, for what happens only once.</summary>
    public static double Once(Action action)
    {
        var stopwatch = Stopwatch.StartNew();
        action();
        return stopwatch.Elapsed.TotalMilliseconds;
    }

    public static void Report(string description, double value, double limit)
    {
        var isWithinLimit = value <= limit;
        if (!isWithinLimit) ExceededLimits++;
        var result = isWithinLimit ? "ok    " : "MISSED";
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{result} {description}: {value:0.####} (limit {limit:0.####})"));
    }
}
