using System.Collections;

namespace Game.Screens;

/// <summary>Animates a value, for routines that are started and stopped by name. Anything else should use a tween.</summary>
public static class LerpRoutine
{
    public static IEnumerator To(float from, float to, float seconds, Action<float> setValue, bool unscaled = false)
    {
        var timer = 0f;
        while (from != to && timer < seconds)
        {
            timer += unscaled ? Time.UnscaledStep : Time.Step;
            setValue(float.Lerp(from, to, MathF.Min(timer / seconds, 1)));
            yield return null;
        }
        setValue(to);
    }

    /// <summary>Counts through the whole numbers between.</summary>
    public static IEnumerator Count(int from, int to, float seconds, Action<int> setValue, bool unscaled = false)
    {
        // Without a distance, the routine ends at once.
        return To(from: 0, from == to ? 0 : 1, seconds, ShowProgress, unscaled);

        void ShowProgress(float progress)
        {
            var isAtEnd = progress >= 1 || from == to;
            setValue(isAtEnd ? to : (int)float.Lerp(from, to, progress));
        }
    }
}
