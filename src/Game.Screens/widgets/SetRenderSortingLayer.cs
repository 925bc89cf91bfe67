namespace Game.Screens;

/// <summary>Puts all renderers below it before or behind a canvas.</summary>
public sealed class SetRenderSortingLayer : Component
{
    public Canvas targetCanvas;
    public int sortingLayerThenTarget;

    protected override void OnEnabled() => URelativeLayer.PlaceAbove(Object, targetCanvas, sortingLayerThenTarget, sortingLayerThenTarget);
}
