namespace Game.Screens;

/// <summary>
/// A hint that waits for a click on its target. If the target is hidden, there is no hint, and nothing counts as learned. A hint without a
/// callback comes back at every visit, until the player has done what it asks for.
/// </summary>
public static class Hint
{
    public static void Show(GuideInfo step, Action? onLearned = null)
    {
        if (!step.tf_guideTarget.Object.ActiveInTree) return;
        GuidePanel.Show(step, PassEventType.OnlyClick, callBackShowFinger: null, onLearned);
    }
}
