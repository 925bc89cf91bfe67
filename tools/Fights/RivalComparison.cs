using System.Diagnostics;

namespace Fights;

/// <summary>Lets each level of computer rivals fight the one below it, with all heroes: the higher level must win clearly more often.</summary>
internal static class RivalComparison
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
        PVPBrainLevel better = (PVPBrainLevel)level, worse = (PVPBrainLevel)(level - 1);
        var stuckDuels = new List<string>();
        var winCount = 0;
        var averageSeconds = 0f;
        for (var seed = 1; seed <= duelCount; seed++)
        {
            // Alternate sides and heroes, so that neither affects the result.
            int heroId = (int)heroes[seed % heroes.Length], rivalId = (int)heroes[(seed * 7 + 3) % heroes.Length];
            var isBetterOnLeft = seed % 2 == 0;
            var (leftLevel, rightLevel) = isBetterOnLeft ? (better, worse) : (worse, better);
            var outcome = Duel.Fight((heroId, leftLevel), (rivalId, rightLevel), seed);
            var hasLeftWon = outcome.LeftHealth > outcome.RightHealth;
            if (hasLeftWon == isBetterOnLeft) winCount++;
            if (outcome.IsStuck) stuckDuels.Add($"{heroId} and {rivalId}, seed {seed}: {outcome.LongestPause:0} s without a hit");
            averageSeconds += outcome.Seconds / duelCount;
        }
        Console.WriteLine($"{better} beats {worse} in {winCount} of {duelCount} duels of {averageSeconds:0} s, {stuckDuels.Count} stood still"
            + string.Concat(stuckDuels.Take(5).Select(static line => "\n    " + line)));
        return stuckDuels.Count + (winCount < duelCount * MinWinRate ? 1 : 0);
    }
}
