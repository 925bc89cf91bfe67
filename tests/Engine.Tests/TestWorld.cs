using System.Diagnostics;
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Engine.Tests;

/// <summary>An empty world with a stopped clock, scripted random numbers and no files. Unexpected errors fail the test.</summary>
public sealed class TestWorld : IDisposable
{
    public FixedClock Clock { get; } = new(new DateTime(2026, 3, 14, 12, 0, 0));
    public List<string> Errors { get; } = [];

    public TestWorld(string? content = null, string? data = null, params float[] dice)
    {
        Log.IsQuiet = true;
        var services = new WorldServices { Clock = Clock, Dice = new ScriptedDice(dice), DataFolder = data, KeepsContent = true };
        World.Reset(content == null ? services : services with { ContentFolder = content });
        Log.LineWritten += (level, text) =>
        {
            if (level == LogLevel.Error) Errors.Add(text);
        };
        ComponentType.Register(typeof(TestWorld).Assembly);
    }

    /// <summary>Runs steps and advances the clock.</summary>
    public void Run(int steps = 1)
    {
        for (var i = 0; i < steps; i++)
        {
            Clock.Advance(Time.FrameStep);
            World.Step();
        }
    }

    /// <summary>Runs steps until a background result has arrived.</summary>
    public void RunUntil(Func<bool> condition)
    {
        var stopwatch = Stopwatch.StartNew();
        var stepCount = 0;
        while (!condition())
        {
            // Loading takes longer on a busy machine, so that a number of steps alone is no limit.
            Assert.True(stepCount < 3000 || stopwatch.Elapsed.TotalSeconds < 30, "the condition doesn't become true");
            Run();
            stepCount++;
            // Wait for loading, so that the same world always takes the same steps.
            do Thread.Sleep(1);
            while (Content.IsReading);
        }
    }

    /// <summary>Returns and clears the single logged error.</summary>
    public string TakeError()
    {
        var error = Assert.Single(Errors);
        Errors.Clear();
        return error;
    }

    public void Dispose()
    {
        DrawWorld.Interpolates = false;
        DrawWorld.StepProgress = 1;
        Assert.True(Errors.Count == 0, string.Join('\n', Errors));
        World.Reset(new WorldServices { KeepsContent = true });
    }
}
