namespace Game.Screens;

/// <summary>Draws the effects and canvases below this object in front of the canvas that holds it.</summary>
public sealed class AutoLayerPartical : Component
{
    public int Addcanvas = 4;
    public int Addrender = 2;

    protected override void OnEnabled() => URelativeLayer.PlaceAbove(Object, GetInParents<Canvas>(withHidden: true), Addcanvas, Addrender);
}
