using System.Collections;

namespace Game.Screens;

/// <summary>The countdown to the next free draw.</summary>
public static class FreeDrawClock
{
    /// <summary>Shows the time until a draw is free, then calls <paramref name="onFinished"/>.</summary>
    public static IEnumerator CountDown(int seconds, Func<TimeSpan> getRemaining, Func<int, string> format, Text text, Action onFinished)
    {
        while (seconds >= 0)
        {
            text.text = Language.Of("{0}后免费一次", format(seconds));
            yield return Wait.Seconds(1);
            // The computer may have slept meanwhile.
            seconds = Math.Min(seconds - 1, (int)getRemaining().TotalSeconds);
        }
        onFinished();
    }
}
