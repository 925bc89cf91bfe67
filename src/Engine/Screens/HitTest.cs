namespace Engine;

/// <summary>Lets the graphics of the canvas on the same object receive the pointer.</summary>
[RequiresRect]
public sealed class HitTest : Component
{
    protected internal override void Join() => UISystem.TreeChanged();
    protected internal override void Leave() => UISystem.TreeChanged();
}
