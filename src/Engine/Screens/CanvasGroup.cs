namespace Engine;

/// <summary>Fades an object and everything below it, or makes it ignore the pointer.</summary>
[RequiresRect]
public sealed class CanvasGroup : Component, IFadeable
{
    public float alpha = 1;
    /// <summary>When false, no control below it can be used.</summary>
    public bool interactable = true;
    /// <summary>When false, the pointer passes through to what lies behind.</summary>
    public bool blocksRaycasts = true;

    public float Alpha { get => alpha; set => alpha = value; }

    protected internal override void JoinEngine() => UISystem.MarkTreeChanged();
    protected internal override void LeaveEngine() => UISystem.MarkTreeChanged();
}
