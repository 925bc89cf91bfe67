using System.Diagnostics;
using System.Globalization;

namespace Bench;

public static class Measure
{
    /// <summary>The number of limits exceeded so far.</summary>
    public static int Missed { get; private set; }

    /// <summary>The milliseconds per call: the best of several rounds, because disturbances only make a round longer.</summary>
    public static double Time(int calls, Action call)
    {
        var best = double.MaxValue;
        for (var round = 0; round < 20; round++)
        {
            var watch = Stopwatch.StartNew();
            for (var i = 0; i < calls; i++) call();
            best = Math.Min(best, watch.Elapsed.TotalMilliseconds / calls);
        }
        return best;
    }

    /// <summary>The milliseconds of a single call, for what happens only once.</summary>
    public static double Once(Action call)
    {
        var watch = Stopwatch.StartNew();
        call();
        return watch.Elapsed.TotalMilliseconds;
    }

    public static void Report(string what, double value, double limit)
    {
        var holds = value <= limit;
        if (!holds) Missed++;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{(holds ? "ok    " : "MISSED")} {what}: {value:0.####} (limit {limit:0.####})"));
    }
}
