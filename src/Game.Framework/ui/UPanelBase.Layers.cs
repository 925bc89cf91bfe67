namespace Game.Framework;

/// <summary>The screen's place in the sorting order. All its canvases and renderers keep their relative order.</summary>
public abstract partial class UPanelBase<T>
{
    private readonly List<UResetPanelChilrenLayer> markers = [];
    private List<Canvas> canvases = [];
    private List<Renderer> renderers = [];
    private List<Canvas> knownCanvases = [];
    private List<Renderer> knownRenderers = [];
    private Canvas? panelCanvas;
    /// <summary>The offset of all parts from their order in the template.</summary>
    private int lift;
    private int lastLift;
    private int maxLayer;
    private int lastPanelLayer;

    /// <summary>Puts the screen above everything that was placed under its root before.</summary>
    public override void UpdateLayerOnEnable()
    {
        if (UPanelManager.Instance is not { AutoCanvasOrder: true } manager) return;
        lastPanelLayer = (Transform.Parent?.Object.Get<URootsLayer>()?.rootsLayer ?? 0) + 1;
        ApplyMarkers();
        Collect();

        var low = panelCanvas?.order ?? lift;
        foreach (var canvas in canvases) low = Math.Min(low, canvas.order);
        foreach (var renderer in renderers) low = Math.Min(low, renderer.order);
        if (panelCanvas == null)
        {
            panelCanvas = Object.Add<Canvas>();
            panelCanvas.order = lift;
            Object.GetOrAdd<HitTest>();
            canvases.Insert(0, panelCanvas);
        }
        foreach (var canvas in canvases) canvas.overrideSorting = true;
        lastLift = Math.Max(lastPanelLayer - low, 0);
        maxLayer = Move(lastLift);
        manager.SetPanelRootsLayer(panelType, maxLayer);
    }

    /// <summary>Releases the screen's order if no other screen was put above it in the meantime.</summary>
    public override void UpdateLayerOnDisable()
    {
        if (UPanelManager.Instance is not { AutoCanvasOrder: true } manager) return;
        Collect();
        Move(-lastLift);
        if (manager.GetPanelRootsLayer(panelType) == maxLayer) manager.SetPanelRootsLayer(panelType, lastPanelLayer - 1);
    }

    /// <summary>Each marker is applied only once.</summary>
    private void ApplyMarkers()
    {
        markers.Clear();
        Object.GetAllInChildren(markers, true);
        foreach (var marker in markers)
        {
            if (marker.Get<Canvas>() == null && marker.Get<Renderer>() is { } renderer)
            {
                renderer.order = marker.thisLayer;
            }
            else
            {
                var canvas = marker.Object.GetOrAdd<Canvas>();
                canvas.order = marker.thisLayer;
                canvas.overrideSorting = true;
            }
            SceneObject.Destroy(marker);
        }
    }

    /// <summary>Collects all parts. New ones get the same offset as the existing ones.</summary>
    private void Collect()
    {
        (canvases, knownCanvases) = (knownCanvases, canvases);
        (renderers, knownRenderers) = (knownRenderers, renderers);
        canvases.Clear();
        renderers.Clear();
        Object.GetAllInChildren(canvases, true);
        Object.GetAllInChildren(renderers, true);
        panelCanvas = Object.Get<Canvas>();
        if (lift == 0) return;
        foreach (var canvas in canvases)
        {
            if (IsNew(canvas, knownCanvases)) canvas.order += lift;
        }
        foreach (var renderer in renderers)
        {
            if (IsNew(renderer, knownRenderers)) renderer.order += lift;
        }
    }

    /// <summary>Whether a part still has its order from the template.</summary>
    private static bool IsNew<TPart>(TPart part, List<TPart> known) where TPart : Component
        => !known.Contains(part) && part.GetInParents<URelativeLayer>(true) == null;

    /// <summary>Moves all parts together; returns the highest order.</summary>
    private int Move(int by)
    {
        lift += by;
        var top = panelCanvas?.order ?? 0;
        foreach (var canvas in canvases) top = Math.Max(top, canvas.order += by);
        foreach (var renderer in renderers) top = Math.Max(top, renderer.order += by);
        return top;
    }
}
