using System.Globalization;

namespace Engine;

/// <summary>
/// How finely the world is drawn: as the game wants it, or less where the machine is too slow for that. Fights decide; what they showed
/// counts for the next run too.
/// </summary>
public static partial class Display
{
    private const string SavedKey = "drawnCoarser";

    /// <summary>A picture that takes so many turns of the display came too late in a fight; elsewhere only a much slower one did.</summary>
    private const float Late = 1.3f, LateElsewhere = 3;
    /// <summary>Seconds. A picture that took more was held up by something else.</summary>
    private const float Longest = 0.25f;
    /// <summary>So many seconds more of late pictures than of others are no passing moment.</summary>
    private const float Patience = 3;
    /// <summary>After so many seconds more of timely pictures than of late ones the next fight is drawn more finely, on trial.</summary>
    private const float FirstTrial = 60;

    private static int foughtAt;
    private static float behind;
    private static float ahead;
    private static float trial;

    /// <summary>0 low, 1 middle, 2 high.</summary>
    public static int Fineness => Math.Max(Quality - Coarser, 0);

    /// <summary>So many levels.</summary>
    private static int Coarser
    {
        get => int.TryParse(Preferences.Get(SavedKey), CultureInfo.InvariantCulture, out var saved) ? saved : 0;
        set => Preferences.Set(SavedKey, value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>In each step of a fight.</summary>
    public static void TellFight() => foughtAt = Time.Frame;

    /// <summary>How long a picture took, and how long the display shows one, both in seconds.</summary>
    public static void TellTook(float seconds, float turn)
    {
        var isFight = foughtAt == Time.Frame;
        var isLate = seconds > turn * (isFight ? Late : LateElsewhere);
        var change = isLate ? MathF.Min(seconds, Longest) : -seconds;
        behind = MathF.Max(behind + change, 0);
        if (isFight) ahead = MathF.Max(ahead - change, 0);
        if (behind > Patience && Fineness > 0) Draw(Coarser + 1);
        else if (!isFight && ahead > trial && Coarser > 0) Draw(Coarser - 1);
    }

    private static void Draw(int coarser)
    {
        // What turned out to be too much isn't tried again so soon.
        if (coarser > Coarser) trial *= 2;
        (behind, ahead, Coarser) = (0, 0, coarser);
        Log.Info($"the world is drawn at level {Fineness} of {Quality}");
    }

    private static void ResetFineness() => (foughtAt, behind, ahead, trial) = (-1, 0, 0, FirstTrial);
}
