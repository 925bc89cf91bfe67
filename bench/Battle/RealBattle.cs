using System.Diagnostics;
using System.Reflection;
using Fights;

namespace Bench;

/// <summary>A level from the title screen on, played by the middling player of tools/Fights.</summary>
internal static class RealBattle
{
    private const int MostSteps = 30 * 90;
    private const int Patience = 30 * 60;

    private static FixedClock clock = null!;

    /// <summary>What each step cost while somebody was there to fight.</summary>
    public static List<(double Milliseconds, long Bytes)> Play(int level)
    {
        clock = new FixedClock(new DateTime(2027, 3, 1, 12, 0, 0));
        World.Reset(new WorldServices { Clock = clock, Dice = new SystemDice(1) });
        Log.Quiet = true;
        foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"]) ComponentType.Register(Assembly.Load(part));
        UPlayerUtils.Save("HasShowUserPolicy", 1);
        Scenes.Load("Start");
        Wait(static () => IsOpen("MainPanel") && !IsOpen("LoadingPanel"));
        Enter(level);
        Wait(static () => GameControl.Instance?.CurGameState == GameState.Runing && !IsOpen("LoadingPanel"));

        var steps = new List<(double, long)>(MostSteps);
        var player = new MiddlingPlayer();
        for (var i = 0; i < MostSteps && GameControl.Instance is { CurGameState: GameState.Runing } battle; i++)
        {
            player.Play();
            // He is no match for them, and must not fall.
            if (battle.curPlayer is { } hero) hero.curHp = hero.HP;
            var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            Step();
            if (battle.LevelEnemys.Count > 0) steps.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - bytes));
        }
        World.Reset();
        return steps;
    }

    private static void Enter(int level)
    {
        var profile = DataManager.Instance;
        (profile.gameMode, profile.gameDiffculty, profile.chapterType) = (GameMode.剧情, GameDiffculty.easy, ChapterLevelType.斐恩篇);
        (profile.selectChapterI, profile.savePassChapterI) = (level, level - 1);
        UPanelManager.Instance!.HidePanel<MainPanel>();
        LoadingPanel.Show("Game", static () => UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(GameStartStep.ShowPlayer)));
    }

    private static bool IsOpen(string screen) => UPanelManager.Instance?.IsOpen(screen) == true;

    private static void Wait(Func<bool> condition)
    {
        for (var left = Patience; !condition(); left--)
        {
            if (left == 0) throw new TimeoutException($"no battle begins; open is {UPanelManager.Instance?.TopPanelName}");
            Step();
            Thread.Sleep(1);
        }
    }

    private static void Step()
    {
        clock.Pass(Time.FrameStep);
        World.Step();
    }
}
