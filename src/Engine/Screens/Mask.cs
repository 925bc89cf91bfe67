namespace Engine;

/// <summary>Cuts off what is drawn below it at the edges of its rectangle. The pointer reaches nothing beyond them either.</summary>
[OnScreen]
public class Mask : Component
{
    protected internal override void Join() => UISystem.Enter(this);
    protected internal override void Leave() => UISystem.TreeChanged();
}
