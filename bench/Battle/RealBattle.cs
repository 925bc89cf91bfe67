using System.Diagnostics;
using Fights;

namespace Bench;

/// <summary>A level from the title screen on, played by the middling player of tools/Fights.</summary>
internal static class RealBattle
{
    private const int MostSteps = 30 * 90;

    /// <summary>What each step cost while somebody was there to fight, in a level by its short name.</summary>
    public static List<(double Milliseconds, long Bytes)> Play(string level)
    {
        using var game = new RunningGame();
        LevelChoice.Take(DataManager.Instance, level);
        UPanelManager.Instance!.HidePanel<MainPanel>();
        game.BeginBattle();

        var steps = new List<(double, long)>(MostSteps);
        var player = new MiddlingPlayer();
        for (var i = 0; i < MostSteps && GameControl.Instance is { CurGameState: GameState.Runing } battle; i++)
        {
            player.Play();
            if (GamePanel.Instance is { obj_organBtn.ActiveInTree: true } prompt) prompt.OnClickToOrgan();
            // He is no match for them, and must not fall.
            if (battle.curPlayer is { } hero) hero.curHp = hero.HP;
            var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            game.Step();
            if (battle.LevelEnemys.Count > 0) steps.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - bytes));
        }
        return steps;
    }
}
