namespace Engine;

/// <summary>Fades an object with all below it, or takes it out of the player's reach.</summary>
[OnScreen]
public sealed class CanvasGroup : Component, IFades
{
    public float alpha = 1;
    /// <summary>Off, no control below it can be used.</summary>
    public bool interactable = true;
    /// <summary>Off, the pointer reaches what lies behind.</summary>
    public bool blocksRaycasts = true;

    public float Alpha { get => alpha; set => alpha = value; }

    protected internal override void Join() => UISystem.TreeChanged();
    protected internal override void Leave() => UISystem.TreeChanged();
}
