namespace Game;

/// <summary>Where a screen stands among the others: all its canvases and renderers keep their order among each other.</summary>
public abstract partial class UPanelBase<T>
{
    private readonly List<Canvas> canvases = [];
    private readonly List<Renderer> rendereres = [];
    private readonly List<UResetPanelChilrenLayer> markers = [];
    private Canvas? panelCanvas;
    private int maxLayer;
    private int deltaLayer;
    private int lastPanelLayer;

    /// <summary>Lifts the screen above everything that was placed under its root before it.</summary>
    public void UpdateLayerOnEnable()
    {
        if (UPanelManager.Instance is not { AutoCanvasOrder: true } manager) return;
        lastPanelLayer = (Transform.Parent?.Object.Get<URootsLayer>()?.rootsLayer ?? 0) + 1;
        ApplyMarkers();
        Collect();

        var low = panelCanvas?.order ?? 0;
        foreach (var canvas in canvases) low = Math.Min(low, canvas.order);
        foreach (var renderer in rendereres) low = Math.Min(low, renderer.order);
        deltaLayer = Math.Max(lastPanelLayer - low, 0);

        if (panelCanvas == null)
        {
            panelCanvas = Object.Add<Canvas>();
            Object.GetOrAdd<HitTest>();
            canvases.Insert(0, panelCanvas);
        }
        maxLayer = panelCanvas.order + deltaLayer;
        foreach (var canvas in canvases)
        {
            canvas.overrideSorting = true;
            canvas.order += deltaLayer;
            maxLayer = Math.Max(maxLayer, canvas.order);
        }
        foreach (var renderer in rendereres)
        {
            renderer.order += deltaLayer;
            maxLayer = Math.Max(maxLayer, renderer.order);
        }
        manager.SetPanelRootsLayer(panelType, maxLayer);
    }

    /// <summary>Gives its place back if no other screen was put above it meanwhile.</summary>
    public void UpdateLayerOnDisable()
    {
        if (UPanelManager.Instance is not { AutoCanvasOrder: true } manager) return;
        foreach (var canvas in canvases)
        {
            if (canvas.Exists()) canvas.order -= deltaLayer;
        }
        foreach (var renderer in rendereres)
        {
            if (renderer.Exists()) renderer.order -= deltaLayer;
        }
        if (manager.GetPanelRootsLayer(panelType) == maxLayer) manager.SetPanelRootsLayer(panelType, lastPanelLayer - 1);
    }

    /// <summary>Each marker counts once in the screen's life.</summary>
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

    private void Collect()
    {
        canvases.Clear();
        rendereres.Clear();
        Object.GetAllInChildren(canvases, true);
        Object.GetAllInChildren(rendereres, true);
        panelCanvas = Object.Get<Canvas>();
    }
}
