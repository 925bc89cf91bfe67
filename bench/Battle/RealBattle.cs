using System.Diagnostics;
using Fights;

namespace Bench;

/// <summary>A level from the title screen on, played by the middling player of tools/Fights.</summary>
internal static class RealBattle
{
    private const int MostSteps = 30 * 90;

    /// <summary>What each step cost while somebody was there to fight.</summary>
    public static List<(double Milliseconds, long Bytes)> Play(int level)
    {
        using var game = new RunningGame();
        var profile = DataManager.Instance;
        (profile.gameMode, profile.gameDiffculty, profile.chapterType) = (GameMode.剧情, GameDiffculty.easy, ChapterLevelType.斐恩篇);
        (profile.selectChapterI, profile.savePassChapterI) = (level, level - 1);
        UPanelManager.Instance!.HidePanel<MainPanel>();
        game.BeginBattle();

        var steps = new List<(double, long)>(MostSteps);
        var player = new MiddlingPlayer();
        for (var i = 0; i < MostSteps && GameControl.Instance is { CurGameState: GameState.Runing } battle; i++)
        {
            player.Play();
            // He is no match for them, and must not fall.
            if (battle.curPlayer is { } hero) hero.curHp = hero.HP;
            var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            game.Step();
            if (battle.LevelEnemys.Count > 0) steps.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - bytes));
        }
        return steps;
    }
}
