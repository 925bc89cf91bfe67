using System.Globalization;

namespace Engine;

/// <summary>
/// The quality at which the world is drawn: the one that the game asks for, or a lower one if the machine is too slow. Fights decide; the
/// result is saved for the next run.
/// </summary>
public static partial class Display
{
    private const string ReductionKey = "drawnCoarser";

    /// <summary>A drawn frame is late if it takes longer than this many display refreshes: in a fight, and elsewhere.</summary>
    private const float MaxRefreshesInFight = 1.3f, MaxRefreshesElsewhere = 3;
    /// <summary>The most seconds that one late frame counts for. Anything longer was held up by something else.</summary>
    private const float MaxCountedSeconds = 0.25f;
    /// <summary>Quality is lowered when late frames outweigh timely ones by this many seconds.</summary>
    private const float LateSecondsToReduce = 3;
    /// <summary>
    /// Quality is raised on trial before the next fight when timely frames in fights outweigh late ones by this many seconds.
    /// </summary>
    private const float TimelySecondsToRaise = 60;

    private static int lastFightFrame;
    private static float lateSeconds;
    private static float timelySeconds;
    private static float secondsToRaise;

    /// <summary>The level that is drawn: 0 low, 1 medium, 2 high.</summary>
    public static int DrawnQuality => Math.Max(Quality - QualityReduction, 0);

    /// <summary>How many levels below <see cref="Quality"/> the world is drawn.</summary>
    private static int QualityReduction
    {
        get => int.TryParse(Preferences.Get(ReductionKey), CultureInfo.InvariantCulture, out var savedReduction) ? savedReduction : 0;
        set => Preferences.Set(ReductionKey, value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Called in each step of a fight.</summary>
    public static void ReportFight() => lastFightFrame = Time.Frame;

    /// <summary>Reports how long a drawn frame took, and how long the display shows one, both in seconds.</summary>
    public static void ReportFrameTime(float seconds, float refreshInterval)
    {
        var isFight = lastFightFrame == Time.Frame;
        var isLate = seconds > refreshInterval * (isFight ? MaxRefreshesInFight : MaxRefreshesElsewhere);
        var change = isLate ? MathF.Min(seconds, MaxCountedSeconds) : -seconds;
        lateSeconds = MathF.Max(lateSeconds + change, 0);
        if (isFight) timelySeconds = MathF.Max(timelySeconds - change, 0);
        if (lateSeconds > LateSecondsToReduce && DrawnQuality > 0) SetReduction(QualityReduction + 1);
        else if (!isFight && timelySeconds > secondsToRaise && QualityReduction > 0) SetReduction(QualityReduction - 1);
    }

    private static void SetReduction(int reduction)
    {
        // The higher level was too slow: wait longer before it is tried again.
        if (reduction > QualityReduction) secondsToRaise *= 2;
        lateSeconds = 0;
        timelySeconds = 0;
        QualityReduction = reduction;
        Log.Info($"the world is drawn at level {DrawnQuality} of {Quality}");
    }

    private static void ResetDrawnQuality()
    {
        lastFightFrame = -1;
        lateSeconds = 0;
        timelySeconds = 0;
        secondsToRaise = TimelySecondsToRaise;
    }
}
