using System.Diagnostics;
using Fights;

namespace Bench;

/// <summary>A level from the title screen on, played by the simulated average player of tools/Fights.</summary>
internal static class RealBattle
{
    private const int MaxSteps = 30 * 90;

    /// <summary>The cost of each step during which there were monsters to fight, in a level given by its short name.</summary>
    public static List<(double Milliseconds, long Bytes)> Play(string level)
    {
        using var game = new RunningGame();
        LevelShortcuts.SelectLevel(DataManager.Instance, level);
        UPanelManager.Instance!.HidePanel<MainPanel>();
        game.BeginBattle();

        var steps = new List<(double, long)>(MaxSteps);
        var player = new AveragePlayer();
        for (var i = 0; i < MaxSteps && GameControl.Instance is { CurGameState: GameState.Runing } battle; i++)
        {
            player.PlayStep();
            if (GamePanel.Instance is { obj_organBtn.ActiveInTree: true } prompt) prompt.OnClickToOrgan();
            // The simulated player is too weak for some levels, and the hero must not fall.
            if (battle.curPlayer is { } hero) hero.curHp = hero.HP;
            var bytesBefore = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            game.Step();
            var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            var bytes = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
            if (battle.LevelEnemys.Count > 0) steps.Add((milliseconds, bytes));
        }
        return steps;
    }
}
