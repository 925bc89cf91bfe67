namespace Engine;

/// <summary>Clips everything below its object to the object's rectangle, for drawing and for the pointer.</summary>
[RequiresRect]
public class Mask : Component
{
    protected internal override void JoinEngine() => UISystem.OnPartActivated(this);
    protected internal override void LeaveEngine() => UISystem.MarkTreeChanged();
}
