using System.Collections;

namespace Game.Screens;

/// <summary>The countdown to the next free draw.</summary>
public static class FreeDrawClock
{
    /// <summary>Shows the time until a draw is free, then calls <paramref name="done"/>.</summary>
    public static IEnumerator Run(int seconds, Func<TimeSpan> left, Func<int, string> clock, Text text, Action done)
    {
        while (seconds >= 0)
        {
            text.text = Language.Of("{0}后免费一次", clock(seconds));
            yield return Wait.Seconds(1);
            // The computer may have slept meanwhile.
            seconds = Math.Min(seconds - 1, (int)left().TotalSeconds);
        }
        done();
    }
}
