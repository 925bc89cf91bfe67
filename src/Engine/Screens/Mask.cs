namespace Engine;

/// <summary>Clips everything below its object to the object's rectangle, for drawing and for the pointer.</summary>
[RequiresRect]
public class Mask : Component
{
    protected internal override void Join() => UISystem.Enter(this);
    protected internal override void Leave() => UISystem.TreeChanged();
}
