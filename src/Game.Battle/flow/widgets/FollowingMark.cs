using System.Collections;

namespace Game.Battle;

/// <summary>A UI element that stays over a fighter who moves.</summary>
public abstract class FollowingMark : FighterMark
{
    /// <summary>Places the element over its fighter.</summary>
    protected abstract void Follow();

    protected override void OnEnabled() => StartRoutine(FollowEachFrame());

    /// <summary>Only at the end of a frame are the fighter and the camera where the picture shows them.</summary>
    private IEnumerator FollowEachFrame()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            if (IsUsualView) Follow();
            else Object.Hide();
        }
    }
}
