using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A layer of a screen. Its order is compared with the renderers' too; at equal order, the nearer one is drawn on top. The outermost canvas
/// fits itself to the display, in layout pixels; see <see cref="CanvasScaler"/>. Without a <see cref="HitTest"/> of its own it receives no
/// clicks.
/// </summary>
[RequiresRect]
public sealed class Canvas : Component
{
    public int order;
    /// <summary>Whether a canvas inside another one has its own order. Otherwise it is drawn as a part of the canvas around it.</summary>
    public bool overrideSorting;

    private static readonly List<Canvas> LiveList = [];

    private bool hasWarned;

    internal readonly List<ScreenPart> Parts = [];
    internal readonly List<DrawnGraphic> DrawnGraphics = [];
    internal (int Order, bool OverridesSorting, float Depth) LastSorting;

    /// <summary>All shown canvases.</summary>
    public static IReadOnlyList<Canvas> Live => LiveList;

    /// <summary>The nearest canvas among the ancestors; null for the outermost.</summary>
    public Canvas? ParentCanvas => Transform.Parent?.Object.GetInParents<Canvas>(withHidden: true);

    /// <summary>The order that it is actually drawn with.</summary>
    public int EffectiveOrder => !overrideSorting && ParentCanvas is { } parentCanvas ? parentCanvas.EffectiveOrder : order;

    /// <summary>The distance into the screen: larger values lie further back.</summary>
    internal float Depth => Transform.ToWorld.M43;

    /// <summary>What to draw, from back to front, as the last <see cref="UISystem.PrepareFrame"/> found it.</summary>
    public ReadOnlySpan<DrawnGraphic> Graphics => CollectionsMarshal.AsSpan(DrawnGraphics);

    /// <summary>Creates an outermost canvas that receives clicks, for screens that are built by code.</summary>
    public static Canvas Create(string name, int order = 0)
    {
        var obj = new SceneObject(name, isRect: true);
        var canvas = obj.Add<Canvas>();
        canvas.order = order;
        obj.Add<HitTest>();
        UISystem.FitCanvases();
        return canvas;
    }

    /// <summary>
    /// Whether the window has drawn the canvas since it was last hidden. The window waits until all its pictures are loaded.
    /// </summary>
    public bool HasAppeared { get; set; }

    internal static void Reset() => LiveList.Clear();

    /// <summary>Warns of a control on a canvas without a <see cref="HitTest"/>: it looks right, but can't be pressed.</summary>
    internal void WarnUnreachable(Control control)
    {
        if (hasWarned || Object.Get<HitTest>() != null) return;
        hasWarned = true;
        Log.Warn($"{control} can't be pressed: {this} has no HitTest");
    }

    protected internal override void JoinEngine()
    {
        HasAppeared = false;
        LiveList.Add(this);
        UISystem.MarkTreeChanged();
    }

    protected internal override void LeaveEngine()
    {
        LiveList.Remove(this);
        UISystem.MarkTreeChanged();
    }

    /// <summary>Gives the outermost canvas the display's size in layout pixels, and the scale at which it fills the view.</summary>
    internal void FitToDisplay()
    {
        if (Rect is not { } rect) return;
        var size = CanvasScaler.LayoutSize(Object.Get<CanvasScaler>());
        if (rect.Size != size) rect.Size = size;
        rect.LocalScale = new Vector3(UISystem.HeightInUnits / size.Y);
    }
}
