using System.Reflection;

namespace Bench;

/// <summary>The whole game without a window, from the title on.</summary>
internal sealed class RunningGame : IDisposable
{
    private const int MaxWaitingSteps = 30 * 60;

    private readonly FixedClock clock = new(new DateTime(2027, 3, 1, 12, 0, 0));

    public RunningGame(string? dataFolder = null)
    {
        World.Reset(new WorldServices { Clock = clock, Dice = new SystemDice(1), DataFolder = dataFolder });
        Log.IsQuiet = true;
        foreach (var assemblyName in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"])
        {
            ComponentType.Register(Assembly.Load(assemblyName));
        }
        UPlayerUtils.Save("HasShowUserPolicy", 1);
        Scenes.Load("Start");
        WaitFor("MainPanel");
    }

    public void Dispose() => World.Reset();

    public void Step(int steps = 1)
    {
        for (; steps > 0; steps--)
        {
            clock.Advance(Time.FrameStep);
            World.Step();
        }
    }

    /// <summary>Lets three seconds pass. Steps run faster here than in the game, so this waits for background loading.</summary>
    public void RunThreeSeconds()
    {
        for (var steps = 30 * 3; steps > 0; steps--)
        {
            Step();
            while (Content.IsReading) Thread.Sleep(1);
        }
    }

    public void WaitFor(string screen) => StepUntil(() => IsOpen(screen));

    public void BeginBattle()
    {
        LoadingPanel.EnterBattle();
        StepUntil(static () => GameControl.Instance?.CurGameState == GameState.Runing);
    }

    private void StepUntil(Func<bool> condition)
    {
        for (var stepsLeft = MaxWaitingSteps; !condition() || IsOpen("LoadingPanel"); stepsLeft--)
        {
            if (stepsLeft == 0) throw new TimeoutException($"it stops at {UPanelManager.Instance?.TopPanelName}");
            Step();
            Thread.Sleep(1);
        }
    }

    private static bool IsOpen(string screen) => UPanelManager.Instance?.IsOpen(screen) == true;
}
