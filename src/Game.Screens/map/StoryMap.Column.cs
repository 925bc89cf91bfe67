using System.Collections;

namespace Game.Screens;

/// <summary>The column of planets and its motion.</summary>
public abstract partial class StoryMap<T>
{
    private const float ScrollsPerSecond = 2;
    /// <summary>So near counts as there: before the motion begins, and at its end.</summary>
    private const float Near = 0.05f;
    private const float Arrived = 0.01f;

    public ScrollView scrollView;

    private float scrollsTo;

    public void OnClickToSetScrollView(float targetValue)
    {
        if (MathF.Abs(scrollView.VerticalPosition - targetValue) < Near) return;
        scrollsTo = targetValue;
        StopRoutine(nameof(ScrollToPlanet));
        StartRoutine(nameof(ScrollToPlanet));
    }

    public void ScrollTo(int planet) => OnClickToSetScrollView(PlaceOf(planet));

    /// <summary>The first planet lies at the bottom.</summary>
    public float PlaceOf(int planet) => (float)planet / Math.Max(planetItems.Length - 1, 1);

    private IEnumerator ScrollToPlanet()
    {
        var start = scrollView.VerticalPosition;
        for (var timer = 0f; MathF.Abs(scrollView.VerticalPosition - scrollsTo) >= Arrived;)
        {
            timer += Time.Step;
            scrollView.VerticalPosition = float.Lerp(start, scrollsTo, MathF.Min(timer * ScrollsPerSecond, 1));
            yield return null;
        }
        scrollView.VerticalPosition = scrollsTo;
    }
}
