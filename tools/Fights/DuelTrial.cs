using System.Diagnostics;

namespace Fights;

/// <summary>Lets each level of computer rivals fight the one below it, with all heroes: the higher level must win clearly more often.</summary>
internal static class DuelTrial
{
    private const int LevelCount = 6;
    private const float MinWinRate = 0.6f;

    /// <summary>Prints a line for each pair of levels. Returns how many levels are no better than the one below, or got stuck.</summary>
    public static int Run(int duelCount)
    {
        // A process can hold only one world, so each pair of levels gets its own process.
        var processes = Enumerable.Range(1, LevelCount - 1)
            .Select(level => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["rivals", $"{level}", $"{duelCount}"]))!).ToArray();
        foreach (var process in processes) process.WaitForExit();
        return processes.Sum(static process => process.ExitCode);
    }

    public static int RunPair(int level, int duelCount)
    {
        var heroes = Enum.GetValues<RolesId>();
        var (better, worse) = ((PVPBrainLevel)level, (PVPBrainLevel)(level - 1));
        var (winCount, stuckDuels, seconds) = (0, new List<string>(), 0f);
        for (var seed = 1; seed <= duelCount; seed++)
        {
            // Alternate sides and heroes, so that neither affects the result.
            var (heroId, rivalId) = ((int)heroes[seed % heroes.Length], (int)heroes[(seed * 7 + 3) % heroes.Length]);
            var isBetterOnLeft = seed % 2 == 0;
            var outcome = Duel.Fight((heroId, isBetterOnLeft ? better : worse), (rivalId, isBetterOnLeft ? worse : better), seed);
            if (outcome.LeftHealth > outcome.RightHealth == isBetterOnLeft) winCount++;
            if (outcome.IsStuck) stuckDuels.Add($"{heroId} and {rivalId}, seed {seed}: {outcome.LongestPause:0} s without a hit");
            seconds += outcome.Seconds / duelCount;
        }
        Console.WriteLine($"{better} beats {worse} in {winCount} of {duelCount} duels of {seconds:0} s, {stuckDuels.Count} stood still{string.Concat(stuckDuels.Take(5).Select(static line => "\n    " + line))}");
        return stuckDuels.Count + (winCount < duelCount * MinWinRate ? 1 : 0);
    }
}
