namespace Game.Framework;

/// <summary>The screen's position in the sorting order. All its canvases and renderers keep their relative order.</summary>
public abstract partial class UPanelBase<T>
{
    private readonly List<UResetPanelChilrenLayer> markers = [];
    private List<Canvas> canvases = [];
    private List<Renderer> renderers = [];
    private List<Canvas> previousCanvases = [];
    private List<Renderer> previousRenderers = [];
    private Canvas? panelCanvas;
    /// <summary>The offset of all parts from their order in the template.</summary>
    private int orderOffset;
    /// <summary>The offset that was added when the screen was last shown.</summary>
    private int lastOrderOffset;
    /// <summary>The highest order of all parts.</summary>
    private int maxLayer;
    /// <summary>The first order above all other screens when this one was last shown.</summary>
    private int lastPanelLayer;

    /// <summary>Puts the screen above everything that was placed under its root before.</summary>
    public override void UpdateLayerOnEnable()
    {
        if (UPanelManager.Instance is not { AutoCanvasOrder: true } manager) return;
        lastPanelLayer = (Transform.Parent?.Object.Get<URootsLayer>()?.rootsLayer ?? 0) + 1;
        ApplyMarkers();
        CollectParts();

        var minOrder = panelCanvas?.order ?? orderOffset;
        foreach (var canvas in canvases) minOrder = Math.Min(minOrder, canvas.order);
        foreach (var renderer in renderers) minOrder = Math.Min(minOrder, renderer.order);
        if (panelCanvas == null)
        {
            panelCanvas = Object.Add<Canvas>();
            panelCanvas.order = orderOffset;
            Object.GetOrAdd<HitTest>();
            canvases.Insert(0, panelCanvas);
        }
        foreach (var canvas in canvases) canvas.overrideSorting = true;
        lastOrderOffset = Math.Max(lastPanelLayer - minOrder, 0);
        maxLayer = OffsetParts(lastOrderOffset);
        manager.SetPanelRootsLayer(panelType, maxLayer);
    }

    /// <summary>Releases the screen's order if no other screen was put above it in the meantime.</summary>
    public override void UpdateLayerOnDisable()
    {
        if (UPanelManager.Instance is not { AutoCanvasOrder: true } manager) return;
        CollectParts();
        OffsetParts(-lastOrderOffset);
        if (manager.GetPanelRootsLayer(panelType) == maxLayer) manager.SetPanelRootsLayer(panelType, lastPanelLayer - 1);
    }

    /// <summary>Each marker is applied only once.</summary>
    private void ApplyMarkers()
    {
        markers.Clear();
        Object.GetAllInChildren(markers, withHidden: true);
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
    private void CollectParts()
    {
        // Swap the lists, so that no new ones are needed.
        (canvases, previousCanvases) = (previousCanvases, canvases);
        (renderers, previousRenderers) = (previousRenderers, renderers);
        canvases.Clear();
        renderers.Clear();
        Object.GetAllInChildren(canvases, withHidden: true);
        Object.GetAllInChildren(renderers, withHidden: true);
        panelCanvas = Object.Get<Canvas>();
        if (orderOffset == 0) return;
        foreach (var canvas in canvases)
        {
            if (IsNew(canvas, previousCanvases)) canvas.order += orderOffset;
        }
        foreach (var renderer in renderers)
        {
            if (IsNew(renderer, previousRenderers)) renderer.order += orderOffset;
        }
    }

    /// <summary>Whether a part still has its order from the template.</summary>
    private static bool IsNew<TPart>(TPart part, List<TPart> previousParts) where TPart : Component
        => !previousParts.Contains(part) && part.GetInParents<URelativeLayer>(withHidden: true) == null;

    /// <summary>Moves all parts together; returns the highest order.</summary>
    private int OffsetParts(int offset)
    {
        orderOffset += offset;
        var maxOrder = panelCanvas?.order ?? 0;
        foreach (var canvas in canvases)
        {
            canvas.order += offset;
            maxOrder = Math.Max(maxOrder, canvas.order);
        }
        foreach (var renderer in renderers)
        {
            renderer.order += offset;
            maxOrder = Math.Max(maxOrder, renderer.order);
        }
        return maxOrder;
    }
}
