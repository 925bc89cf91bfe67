namespace Game;

/// <summary>Lifts the effects and canvases below it over the canvas on which they stand.</summary>
public sealed class AutoLayerPartical : Component
{
    public int Addcanvas = 4;
    public int Addrender = 2;

    protected override void OnEnabled()
    {
        var under = GetInParents<Canvas>(true)?.EffectiveOrder ?? 0;
        foreach (var canvas in Object.GetAllInChildren<Canvas>(true)) (canvas.overrideSorting, canvas.order) = (true, under + Addcanvas);
        foreach (var renderer in Object.GetAllInChildren<Renderer>(true)) renderer.order = under + Addrender;
    }
}
