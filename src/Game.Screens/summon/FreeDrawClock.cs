using System.Collections;

namespace Game.Screens;

/// <summary>When draws are free again.</summary>
public static class FreeDrawClock
{
    /// <summary>Tells how long it takes until one draw is free.</summary>
    public static IEnumerator Run(int seconds, Func<int, string> clock, Text text, Action done)
    {
        for (; seconds >= 0; seconds--)
        {
            text.text = Language.Of("{0}后免费一次", clock(seconds));
            yield return Wait.Seconds(1);
        }
        done();
    }
}
