namespace Engine;

/// <summary>Lets the graphics of the canvas on the same object receive the pointer.</summary>
[RequiresRect]
public sealed class HitTest : Component
{
    protected internal override void JoinEngine() => UISystem.MarkTreeChanged();
    protected internal override void LeaveEngine() => UISystem.MarkTreeChanged();
}
