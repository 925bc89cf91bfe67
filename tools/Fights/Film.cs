using System.Globalization;
using Engine.Desktop;

namespace Fights;

/// <summary>Takes pictures of a fight, to see what the statistics mean.</summary>
internal static class Film
{
    public static int Take(string level, int seed, string folder, string[] timeArguments)
    {
        var numbers = timeArguments.Select(static time => float.Parse(time, CultureInfo.InvariantCulture)).ToArray();
        var nextPictureSeconds = numbers.Length > 0 ? numbers[0] : 0;
        var endSeconds = numbers.Length > 1 ? numbers[1] : float.MaxValue;
        var interval = numbers.Length > 2 ? numbers[2] : 1;
        Directory.CreateDirectory(folder);
        GameWindow? window = null;
        var startTime = -1f;
        var fight = LevelRun.Play(level, seed, () =>
        {
            if (startTime < 0) startTime = Time.UnscaledNow;
            var seconds = Time.UnscaledNow - startTime;
            if (seconds < nextPictureSeconds || seconds > endSeconds) return;
            nextPictureSeconds += interval;
            window ??= new GameWindow("Fights", 1280, 720, isHidden: true);
            window.DrawComplete();
            window.Capture().Save(Path.Combine(folder, $"{seconds:000.00}.png"));
        });
        window?.Dispose();
        Console.WriteLine($"{fight.Result} after {fight.Minutes:0.0} minutes");
        foreach (var line in fight.Errors.Distinct()) Console.WriteLine(line);
        return 0;
    }
}
