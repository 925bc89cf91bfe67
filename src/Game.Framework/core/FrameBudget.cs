using System.Diagnostics;

namespace Game.Framework;

/// <summary>
/// Lets a routine run as many steps per frame as the time allows. Before each step: <c>while (budget.IsSpent) yield return null;</c>
/// </summary>
public sealed class FrameBudget
{
    private const double MaxMillisecondsPerFrame = 25;

    private int frame = -1;
    private long startTimestamp;

    /// <summary>Whether the next step has to wait for the next frame.</summary>
    public bool IsSpent
    {
        get
        {
            if (frame != Time.Frame)
            {
                frame = Time.Frame;
                startTimestamp = Stopwatch.GetTimestamp();
            }
            return Stopwatch.GetElapsedTime(startTimestamp).TotalMilliseconds >= MaxMillisecondsPerFrame;
        }
    }
}
