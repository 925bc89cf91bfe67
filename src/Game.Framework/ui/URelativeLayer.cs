namespace Game.Framework;

/// <summary>Marks parts of a screen whose sorting order is relative to their canvas, not to the template.</summary>
public sealed class URelativeLayer : Component
{
    /// <summary>Places everything below a part above the canvas that contains it.</summary>
    public static void PlaceAbove(SceneObject part, Canvas? containingCanvas, int canvasOffset, int rendererOffset)
    {
        part.GetOrAdd<URelativeLayer>();
        var order = containingCanvas?.EffectiveOrder ?? 0;
        foreach (var canvas in part.GetAllInChildren<Canvas>(withHidden: true))
        {
            canvas.overrideSorting = true;
            canvas.order = order + canvasOffset;
        }
        foreach (var renderer in part.GetAllInChildren<Renderer>(withHidden: true)) renderer.order = order + rendererOffset;
    }
}
