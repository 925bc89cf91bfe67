using System.Collections;

namespace Game;

/// <summary>Tells how long it takes until a draw is free again.</summary>
public static class FreeDrawClock
{
    public static IEnumerator Run(int seconds, Text text, Action done)
    {
        for (; seconds >= 0; seconds--)
        {
            text.text = Language.Of("{0}后免费一次", $"{seconds / 3600:00}:{seconds % 3600 / 60:00}:{seconds % 60:00}");
            yield return Wait.Seconds(1);
        }
        done();
    }
}
