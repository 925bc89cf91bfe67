using System.Diagnostics;
using System.Globalization;

namespace Fights;

/// <summary>
/// Lets every hero fight the same waves with the same power and the same simulated player: no hero may be much faster than another.
/// </summary>
internal static class HeroComparison
{
    /// <summary>The allowed deviation of a clearing time from the median.</summary>
    private const float MaxDeviation = 0.25f;

    /// <summary>Prints the table. Returns how many heroes are outside the limit.</summary>
    public static int Run(int seedCount)
    {
        World.Reset();
        foreach (var type in (Type[])[typeof(UGameEvent), typeof(DataManager), typeof(GameControl)]) ComponentType.Register(type.Assembly);
        // A name with a hyphen is a skin.
        var heroes = Content.Template("Objects/GameControl")!.Get<GameControl>()!.playerNames
            .Where(static hero => !hero.prefabName.Contains('-')).ToArray();
        var results = heroes.AsParallel().WithDegreeOfParallelism(Math.Max(Environment.ProcessorCount - 1, 1))
            .Select(hero => (hero.itemId, hero.prefabName, Seconds: MeasureInOwnProcess(hero.itemId, seedCount)))
            .OrderBy(static result => result.Seconds).ToArray();
        var median = (results[(results.Length - 1) / 2].Seconds + results[results.Length / 2].Seconds) / 2;
        Console.WriteLine("  id  hero       seconds   of the median");
        foreach (var (id, name, seconds) in results)
        {
            Console.WriteLine($"{id,4}  {name,-9}{seconds,9:0.0}{seconds / median,16:P0}{(IsOutsideLimit(seconds) ? "   !" : "")}");
        }
        return results.Count(result => IsOutsideLimit(result.Seconds));

        bool IsOutsideLimit(float seconds) => MathF.Abs(seconds / median - 1) > MaxDeviation;
    }

    /// <summary>Prints one hero's average time in seconds.</summary>
    public static int RunHero(int heroId, int seedCount)
    {
        var seconds = Enumerable.Range(1, seedCount).Average(seed => Waves.MeasureSeconds(heroId, seed));
        Console.WriteLine(seconds.ToString(CultureInfo.InvariantCulture));
        return 0;
    }

    /// <summary>A process can hold only one world, so each hero gets its own process.</summary>
    private static float MeasureInOwnProcess(int heroId, int seedCount)
    {
        var startInfo = new ProcessStartInfo(Environment.ProcessPath!, ["hero", $"{heroId}", $"{seedCount}"]) { RedirectStandardOutput = true };
        using var process = Process.Start(startInfo)!;
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return float.TryParse(output, CultureInfo.InvariantCulture, out var seconds) ? seconds : float.NaN;
    }
}
