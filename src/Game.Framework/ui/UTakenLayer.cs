namespace Game.Framework;

/// <summary>Marks parts of a screen whose order counts from the canvas on which they stand, not from the template.</summary>
public sealed class UTakenLayer : Component
{
    /// <summary>Lifts all below a part over the canvas on which it stands.</summary>
    public static void Lift(SceneObject part, Canvas? under, int canvases, int renderers)
    {
        part.GetOrAdd<UTakenLayer>();
        var order = under?.EffectiveOrder ?? 0;
        foreach (var canvas in part.GetAllInChildren<Canvas>(true)) (canvas.overrideSorting, canvas.order) = (true, order + canvases);
        foreach (var renderer in part.GetAllInChildren<Renderer>(true)) renderer.order = order + renderers;
    }
}
