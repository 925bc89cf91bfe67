using System.Globalization;
using Bench;

// Plays real levels, with all screens but without a window, and measures the logic's time per step on one core: dotnet run -c Release --project
// bench/Battle [LEVEL...]. Ends with an error if a level exceeds the limit.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
foreach (var level in args is [] ? ["F3", "F9", "F15"] : args)
{
    // The first run includes just-in-time compilation; only the second one counts.
    RealBattle.Play(level);
    var steps = RealBattle.Play(level);
    var busiestSteps = steps.OrderByDescending(step => step.Milliseconds).Take(steps.Count / 20).ToArray();
    Measure.Report($"level {level}, ms in the busiest twentieth of {steps.Count} steps", busiestSteps.Average(step => step.Milliseconds), 1);
    Console.WriteLine($"       {steps.Average(step => step.Milliseconds):0.00} on average, {busiestSteps[0].Milliseconds:0.0} at most; " +
        $"{steps.Average(step => step.Bytes):0} bytes a step, {steps.Count(step => step.Bytes == 0) * 100 / steps.Count} % without any");
}
return Measure.ExceededLimits;
