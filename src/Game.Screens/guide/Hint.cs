namespace Game.Screens;

/// <summary>
/// A hint that waits for a click on its target. Where the target is hidden none comes, and nothing counts as learnt. One that only the
/// deed itself ends comes back at every visit.
/// </summary>
public static class Hint
{
    public static void Show(GuideInfo step, Action? learnt = null)
    {
        if (step.tf_guideTarget.Object.ActiveInTree) GuidePanel.Show(step, PassEventType.OnlyClick, null, learnt, 100, 100, false);
    }
}
