using System.Globalization;
using Engine.Desktop;

namespace Fights;

/// <summary>Takes pictures of a fight, to see what the statistics mean.</summary>
internal static class Film
{
    public static int Take(string level, int seed, string folder, string[] times)
    {
        var numbers = times.Select(static time => float.Parse(time, CultureInfo.InvariantCulture)).ToArray();
        var (from, to, every) = (numbers.ElementAtOrDefault(0), numbers.Length > 1 ? numbers[1] : float.MaxValue, numbers.Length > 2 ? numbers[2] : 1);
        Directory.CreateDirectory(folder);
        GameWindow? window = null;
        var (begun, next) = (-1f, from);
        var fight = Battle.Run(level, seed, () =>
        {
            if (begun < 0) begun = Time.UnscaledNow;
            var now = Time.UnscaledNow - begun;
            if (now < next || now > to) return;
            next += every;
            window ??= new GameWindow("Fights", 1280, 720, isHidden: true);
            window.DrawComplete();
            window.Capture().Save(Path.Combine(folder, $"{now:000.00}.png"));
        });
        window?.Dispose();
        Console.WriteLine($"{fight.Result} after {fight.Minutes:0.0} minutes");
        foreach (var line in fight.Errors.Distinct()) Console.WriteLine(line);
        return 0;
    }
}
