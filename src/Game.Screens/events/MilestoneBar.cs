namespace Game.Screens;

/// <summary>The progress bar of events with paid steps; shows how far the rewards were claimed.</summary>
internal static class MilestoneBar
{
    private const float SlideSeconds = 0.5f;

    /// <summary>Returns the last step whose reward was claimed; 0 before the first.</summary>
    public static int LastClaimedStep(this List<ActivityInfo> steps)
        => steps.FindLast(static step => step is { isHave: >= 1, isGet: 1 })?.ActivityID ?? 0;

    public static void SlideTo(this Slider bar, float value)
        => Tween.Value(() => bar.Value, current => bar.Value = current, value, SlideSeconds, bar).Eased(Ease.InOutQuad).Unscaled();
}
