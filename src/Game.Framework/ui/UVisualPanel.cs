namespace Game.Framework;

/// <summary>What the screen manager must know of a screen; on the root of its template.</summary>
[OnScreen]
public class UVisualPanel : Component
{
    public string panelName = "";
    public UPanelType panelType;
    /// <summary>Whether a hidden screen stays on the way back. A question that has been answered doesn't.</summary>
    [UToggleField("panelType", 0, true)]
    public bool canReturn = true;
    /// <summary>Effects inside the screen run on while the game's time stands still.</summary>
    public bool needPraticleIgnoreTimeScale;
    /// <summary>Goes with the scene.</summary>
    public bool destoryOnLoad;
    /// <summary>A bar or a short notice over other screens: Back passes it by and closes what lies below.</summary>
    public bool isFloating;

    /// <summary>Back, the close button and whoever needs the place ask the screen to close itself.</summary>
    public virtual void OnClose() { }

    /// <summary>The screen that was opened from this one has closed.</summary>
    public virtual void OnReturn() { }

    /// <summary>The screen was shown, or is asked to come to the front.</summary>
    public virtual void UpdateLayerOnEnable() { }
    public virtual void UpdateLayerOnDisable() { }

    /// <summary>What Back does on this screen instead of closing it.</summary>
    public Action? specialBackFunction { set => UPanelManager.Instance?.SetPanelSpecialFunction(panelName, value); }
}
