namespace Game.Screens;

/// <summary>Lifts the effects and canvases below it over the canvas on which they stand.</summary>
public sealed class AutoLayerPartical : Component
{
    public int Addcanvas = 4;
    public int Addrender = 2;

    protected override void OnEnabled() => UTakenLayer.Lift(Object, GetInParents<Canvas>(true), Addcanvas, Addrender);
}
