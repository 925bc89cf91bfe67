using System.Collections;

namespace Game;

/// <summary>When draws are free again.</summary>
public static class FreeDrawClock
{
    /// <summary>Midnight brings new draws, also to whoever is in the room.</summary>
    public static IEnumerator AtMidnight(Action refresh)
    {
        while (true)
        {
            var today = DataManager.Instance.GetCurSeverTime().Date;
            yield return Wait.Until(() => DataManager.Instance.GetCurSeverTime().Date != today);
            refresh();
        }
    }

    /// <summary>Tells how long it takes until one draw is free.</summary>
    public static IEnumerator Run(int seconds, Text text, Action done)
    {
        for (; seconds >= 0; seconds--)
        {
            text.text = Language.Of("{0}后免费一次", Texts.Clock(seconds));
            yield return Wait.Seconds(1);
        }
        done();
    }
}
