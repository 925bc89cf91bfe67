namespace Game.Framework;

/// <summary>A screen's settings for the screen manager; on the root of its template.</summary>
[RequiresRect]
public class UVisualPanel : Component
{
    public string panelName = "";
    public UPanelType panelType;
    /// <summary>Whether a hidden screen stays in the history. An answered question doesn't.</summary>
    [UToggleField(nameof(panelType), (int)UPanelType.普通界面, CheckIs: true)]
    public bool canReturn = true;
    /// <summary>Whether effects in the screen continue while game time is paused.</summary>
    public bool needPraticleIgnoreTimeScale;
    /// <summary>Whether the screen is destroyed with its scene.</summary>
    public bool destoryOnLoad;
    /// <summary>A bar or notice over other screens: Back ignores it and closes the screen below.</summary>
    public bool isFloating;
    /// <summary>
    /// Seconds after its opening in which the Back key and clicks on guarded buttons are ignored, for a screen that opens by itself: they
    /// may have been meant for the screen before.
    /// </summary>
    public float backDelay;

    internal float openTime;

    internal bool IsBackDelayed => Time.UnscaledNow < openTime + backDelay;

    /// <summary>Called by Back, by the close button, and by code that needs the screen closed.</summary>
    public virtual void OnClose() { }

    /// <summary>Called when a screen that was opened from this one has closed.</summary>
    public virtual void OnReturn() { }

    /// <summary>Called when the screen is shown or moved to the front.</summary>
    public virtual void UpdateLayerOnEnable() { }
    public virtual void UpdateLayerOnDisable() { }

    /// <summary>Replaces the default action of Back on this screen.</summary>
    public Action? specialBackFunction { set => UPanelManager.Instance?.SetPanelSpecialFunction(panelName, value); }
}
