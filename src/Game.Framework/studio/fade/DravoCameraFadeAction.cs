using System.Numerics;

namespace Dravo.Aid;

/// <summary>Fades a cover in and out. Subclasses define its look.</summary>
public abstract class DravoCameraFadeAction
{
    private DravoCameraFadeType fadeType = DravoCameraFadeType.In;
    private float duration = 1;
    private float timeCurr;
    private bool enabled;
    private Action? callback;

    /// <summary>Starts a fade. A running one is dropped without calling its callback.</summary>
    public void Fade(DravoCameraFadeType fadeTypeVal, float durationVal, Action? callback)
    {
        fadeType = fadeTypeVal;
        duration = durationVal;
        this.callback = callback;
        timeCurr = 0;
        enabled = true;
        OnFade();
    }

    /// <summary>Advances by one step; returns true when there is nothing more to draw.</summary>
    public bool Update(float deltaTime)
    {
        if (!enabled) return fadeType == DravoCameraFadeType.Out;
        timeCurr += deltaTime;
        OnUpdateProgress();
        if (timeCurr < duration) return false;
        OnEnd();
        enabled = false;
        // The callback may start the next fade.
        var finishedCallback = callback;
        callback = null;
        finishedCallback?.Invoke();
        return false;
    }

    /// <summary>Updates the cover to the current progress.</summary>
    public void OnUpdateProgress()
    {
        var progress = duration > 0 ? Math.Clamp(timeCurr / duration, 0, 1) : 1;
        OnUpdate(fadeType == DravoCameraFadeType.In ? progress : 1 - progress);
    }

    protected virtual void OnFade() { }
    /// <summary>From 0 (clear) to 1 (covered).</summary>
    protected abstract void OnUpdate(float progressVal);
    protected virtual void OnEnd() { }
    /// <summary>Draws the cover; the rectangle is left, top, width and height in pixels.</summary>
    public abstract void OnGUI(Vector4 guiRect);
}
