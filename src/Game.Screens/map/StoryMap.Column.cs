using System.Collections;

namespace Game.Screens;

/// <summary>The column of planets and its motion.</summary>
public abstract partial class StoryMap<T>
{
    private const float ScrollSeconds = 0.5f;
    private const float ScrollTolerance = 0.05f;

    public ScrollView scrollView;

    private float scrollTarget;

    public void OnClickToSetScrollView(float targetValue)
    {
        if (MathF.Abs(scrollView.VerticalPosition - targetValue) < ScrollTolerance) return;
        scrollTarget = targetValue;
        RestartRoutine(nameof(ScrollToPlanet));
    }

    public void ScrollTo(int planet) => OnClickToSetScrollView(ScrollPositionOf(planet));

    /// <summary>The first planet lies at the bottom.</summary>
    public float ScrollPositionOf(int planet) => (float)planet / Math.Max(planetItems.Length - 1, 1);

    private IEnumerator ScrollToPlanet()
        => LerpRoutine.To(scrollView.VerticalPosition, scrollTarget, ScrollSeconds, value => scrollView.VerticalPosition = value);
}
