using System.Diagnostics;

namespace Fights;

/// <summary>Lets each level of computer rivals fight the one below it, with all heroes: the higher level must win clearly more often.</summary>
internal static class DuelTrial
{
    private const int Levels = 6;
    private const float ClearlyMore = 0.6f;

    /// <summary>Prints a line for each pair of levels. Returns how many levels are no better than the one below, or got stuck.</summary>
    public static int Run(int duels)
    {
        // A process can hold only one world, so each pair of levels gets its own process.
        var running = Enumerable.Range(1, Levels - 1)
            .Select(level => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["rivals", $"{level}", $"{duels}"]))!).ToArray();
        foreach (var one in running) one.WaitForExit();
        return running.Sum(static one => one.ExitCode);
    }

    public static int RunOne(int level, int duels)
    {
        var heroes = Enum.GetValues<RolesId>();
        var (better, worse) = ((PVPBrainLevel)level, (PVPBrainLevel)(level - 1));
        var (won, stuck, seconds) = (0, new List<string>(), 0f);
        for (var seed = 1; seed <= duels; seed++)
        {
            // Alternate sides and heroes, so that neither affects the result.
            var (one, other) = ((int)heroes[seed % heroes.Length], (int)heroes[(seed * 7 + 3) % heroes.Length]);
            var isLeft = seed % 2 == 0;
            var outcome = Duel.Fight((one, isLeft ? better : worse), (other, isLeft ? worse : better), seed);
            if (outcome.Left > outcome.Right == isLeft) won++;
            if (outcome.IsStuck) stuck.Add($"{one} and {other}, seed {seed}: {outcome.LongestPause:0} s without a hit");
            seconds += outcome.Seconds / duels;
        }
        Console.WriteLine($"{better} beats {worse} in {won} of {duels} duels of {seconds:0} s, {stuck.Count} stood still{string.Concat(stuck.Take(5).Select(static line => "\n    " + line))}");
        return stuck.Count + (won < duels * ClearlyMore ? 1 : 0);
    }
}
