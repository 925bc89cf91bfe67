using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A layer of a screen. Its order stands on the same scale as the renderers'; of equal ones the nearer lies above. The outermost canvas fits
/// itself to the display, in layout pixels; see <see cref="CanvasScaler"/>. Without a <see cref="HitTest"/> of its own it receives no clicks.
/// </summary>
[OnScreen]
public sealed class Canvas : Component
{
    public int order;
    /// <summary>Whether its own order counts; else it draws with the canvas above it.</summary>
    public bool overrideSorting;

    private static readonly List<Canvas> All = [];

    private bool isTold;

    internal readonly List<ScreenPart> Parts = [];
    internal readonly List<DrawnGraphic> Drawn = [];
    internal (int Order, bool IsOwn, float Depth) Seen;

    /// <summary>All shown canvases.</summary>
    public static IReadOnlyList<Canvas> Live => All;

    /// <summary>The next canvas above this one; null for the outermost.</summary>
    public Canvas? Outer => Transform.Parent?.Object.GetInParents<Canvas>(true);

    /// <summary>The order in which it really draws.</summary>
    public int EffectiveOrder => overrideSorting || Outer is not { } outer ? order : outer.EffectiveOrder;

    /// <summary>How far back it lies.</summary>
    internal float Depth => Transform.ToWorld.M43;

    /// <summary>What it draws, first to last, as <see cref="UISystem.Prepare"/> left it.</summary>
    public ReadOnlySpan<DrawnGraphic> Graphics => CollectionsMarshal.AsSpan(Drawn);

    /// <summary>An outermost canvas that takes clicks, for screens that no scene has placed.</summary>
    public static Canvas Create(string name, int order = 0)
    {
        var obj = new SceneObject(name, isRect: true);
        var canvas = obj.Add<Canvas>();
        canvas.order = order;
        obj.Add<HitTest>();
        UISystem.FitCanvases();
        return canvas;
    }

    /// <summary>Whether the window has shown it since it was last hidden. It waits until all pictures are there.</summary>
    public bool HasAppeared { get; set; }

    internal static void Reset() => All.Clear();

    /// <summary>A control on a canvas without a <see cref="HitTest"/> looks right and does nothing: that costs whoever built it hours.</summary>
    internal void TellUnreachable(Control control)
    {
        if (isTold || Object.Get<HitTest>() != null) return;
        isTold = true;
        Log.Warn($"{control} can't be pressed: {this} has no HitTest");
    }

    protected internal override void Join()
    {
        HasAppeared = false;
        All.Add(this);
        UISystem.TreeChanged();
    }

    protected internal override void Leave()
    {
        All.Remove(this);
        UISystem.TreeChanged();
    }

    /// <summary>Gives the outermost canvas the display's size in layout pixels, and the scale at which it fills the view.</summary>
    internal void Fit()
    {
        if (Rect is not { } rect) return;
        var size = CanvasScaler.LayoutSize(Object.Get<CanvasScaler>());
        if (rect.Size != size) rect.Size = size;
        rect.LocalScale = new Vector3(UISystem.UnitsHigh / size.Y);
    }
}
