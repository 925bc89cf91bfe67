using System.Diagnostics;
using System.Globalization;

namespace Fights;

/// <summary>
/// Lets every hero fight the same waves with the same power and the same simulated player: no hero may be much faster than another.
/// </summary>
internal static class HeroTrial
{
    /// <summary>The allowed deviation of a clearing time from the median.</summary>
    private const float Allowed = 0.25f;

    /// <summary>Prints the table. Returns how many heroes are outside the limit.</summary>
    public static int Run(int seeds)
    {
        World.Reset();
        foreach (var part in (Type[])[typeof(UGameEvent), typeof(DataManager), typeof(GameControl)]) ComponentType.Register(part.Assembly);
        var heroes = Content.Template("Objects/GameControl")!.Get<GameControl>()!.playerNames.Where(static row => !row.prefabName.Contains('-')).ToArray();
        var rows = heroes.AsParallel().WithDegreeOfParallelism(Math.Max(Environment.ProcessorCount - 1, 1))
            .Select(hero => (hero.itemId, hero.prefabName, Seconds: Ask(hero.itemId, seeds))).OrderBy(static row => row.Seconds).ToArray();
        var median = (rows[(rows.Length - 1) / 2].Seconds + rows[rows.Length / 2].Seconds) / 2;
        Console.WriteLine("  id  hero       seconds   of the median");
        foreach (var (id, name, seconds) in rows) Console.WriteLine($"{id,4}  {name,-9}{seconds,9:0.0}{seconds / median,16:P0}{(IsFar(seconds) ? "   !" : "")}");
        return rows.Count(row => IsFar(row.Seconds));

        bool IsFar(float seconds) => MathF.Abs(seconds / median - 1) > Allowed;
    }

    /// <summary>Prints one hero's average time in seconds.</summary>
    public static int RunOne(int hero, int seeds)
    {
        var seconds = Enumerable.Range(1, seeds).Average(seed => Waves.Clear(hero, seed));
        Console.WriteLine(seconds.ToString(CultureInfo.InvariantCulture));
        return 0;
    }

    /// <summary>A process can hold only one world, so each hero gets its own process.</summary>
    private static float Ask(int hero, int seeds)
    {
        using var one = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["hero", $"{hero}", $"{seeds}"]) { RedirectStandardOutput = true })!;
        var answer = one.StandardOutput.ReadToEnd();
        one.WaitForExit();
        return float.TryParse(answer, CultureInfo.InvariantCulture, out var seconds) ? seconds : float.NaN;
    }
}
