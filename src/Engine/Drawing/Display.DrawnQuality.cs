using System.Globalization;

namespace Engine;

/// <summary>
/// The quality at which the world is drawn: the one that the game asks for, or a lower one if the machine is too slow. Fights decide; the
/// result is saved for the next run.
/// </summary>
public static partial class Display
{
    private const string SavedKey = "drawnCoarser";

    /// <summary>A drawn frame is late if it takes longer than this many display refreshes: in a fight, and elsewhere.</summary>
    private const float Late = 1.3f, LateElsewhere = 3;
    /// <summary>The most seconds that one late frame counts for. Anything longer was held up by something else.</summary>
    private const float Longest = 0.25f;
    /// <summary>Quality is lowered when late frames outweigh timely ones by this many seconds.</summary>
    private const float Patience = 3;
    /// <summary>
    /// Quality is raised on trial before the next fight when timely frames in fights outweigh late ones by this many seconds.
    /// </summary>
    private const float FirstTrial = 60;

    private static int foughtAt;
    private static float behind;
    private static float ahead;
    private static float trial;

    /// <summary>The level that is drawn: 0 low, 1 middle, 2 high.</summary>
    public static int DrawnQuality => Math.Max(Quality - QualityReduction, 0);

    /// <summary>How many levels below <see cref="Quality"/> the world is drawn.</summary>
    private static int QualityReduction
    {
        get => int.TryParse(Preferences.Get(SavedKey), CultureInfo.InvariantCulture, out var saved) ? saved : 0;
        set => Preferences.Set(SavedKey, value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Called in each step of a fight.</summary>
    public static void ReportFight() => foughtAt = Time.Frame;

    /// <summary>Reports how long a drawn frame took, and how long the display shows one, both in seconds.</summary>
    public static void ReportFrameTime(float seconds, float turn)
    {
        var isFight = foughtAt == Time.Frame;
        var isLate = seconds > turn * (isFight ? Late : LateElsewhere);
        var change = isLate ? MathF.Min(seconds, Longest) : -seconds;
        behind = MathF.Max(behind + change, 0);
        if (isFight) ahead = MathF.Max(ahead - change, 0);
        if (behind > Patience && DrawnQuality > 0) Draw(QualityReduction + 1);
        else if (!isFight && ahead > trial && QualityReduction > 0) Draw(QualityReduction - 1);
    }

    private static void Draw(int coarser)
    {
        // The finer level turned out to be too slow: wait longer before it is tried again.
        if (coarser > QualityReduction) trial *= 2;
        (behind, ahead, QualityReduction) = (0, 0, coarser);
        Log.Info($"the world is drawn at level {DrawnQuality} of {Quality}");
    }

    private static void ResetDrawnQuality() => (foughtAt, behind, ahead, trial) = (-1, 0, 0, FirstTrial);
}
