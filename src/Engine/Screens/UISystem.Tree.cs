using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A graphic, and the index of the <see cref="Engine.Surrounding"/> that applies to it.</summary>
internal readonly record struct ScreenPart(Graphic Graphic, int Surrounding);

/// <summary>
/// What applies to all graphics of a branch of the tree. Each entry adds a group, a mask, a control or a canvas to its outer one.
/// </summary>
internal struct Surrounding
{
    public int Outer;
    public Canvas Canvas;
    public CanvasGroup? Group;
    public Mask? Mask;
    /// <summary>A control whose children move down while it is pressed.</summary>
    public Control? Control;
    public float Alpha;
    public PixelRect Clip;
    /// <summary>The offset at which the graphics are drawn, in units.</summary>
    public Vector3 Shift;
    /// <summary>Whether the pointer can reach anything in it.</summary>
    public bool TakesHits;
}

public static partial class UISystem
{
    private static readonly List<Canvas> Outermost = [];
    private static readonly List<Canvas> Layers = [];
    private static readonly List<Surrounding> Surroundings = [];
    private static int treeVersion;
    private static int builtVersion;

    /// <summary>Called when a part of a screen was added, removed, reordered, shown or hidden.</summary>
    internal static void TreeChanged() => treeVersion++;

    /// <summary>
    /// Called when a part of a screen is activated. Logs an error if it has no rectangle, because nothing would be seen of it.
    /// </summary>
    internal static void Enter(Component part)
    {
        treeVersion++;
        if (part.Rect == null) Log.Error($"{part} needs a rectangle: its object must be made with isRect");
    }

    private static void ResetTree()
    {
        Canvas.Reset();
        Outermost.Clear();
        Layers.Clear();
        Surroundings.Clear();
        treeVersion++;
    }

    /// <summary>Sorts all shown graphics into the canvases that draw them, when that may have changed since the last time.</summary>
    private static void RefreshTree()
    {
        if (!HaveCanvasesChanged() && builtVersion == treeVersion) return;
        builtVersion = treeVersion;
        Outermost.Clear();
        Layers.Clear();
        Surroundings.Clear();
        for (var i = 0; i < Canvas.Live.Count; i++) Canvas.Live[i].Parts.Clear();
        for (var i = 0; i < Canvas.Live.Count; i++)
        {
            var canvas = Canvas.Live[i];
            if (canvas.Outer != null) continue;
            Outermost.Add(canvas);
            Collect(canvas.Object, -1, null);
        }
    }

    /// <summary>Compares the order and depth of all canvases, because changing these doesn't call <see cref="TreeChanged"/>.</summary>
    private static bool HaveCanvasesChanged()
    {
        var changed = false;
        for (var i = 0; i < Canvas.Live.Count; i++)
        {
            var canvas = Canvas.Live[i];
            var now = (canvas.order, canvas.overrideSorting, canvas.Depth);
            changed |= canvas.Seen != now;
            canvas.Seen = now;
        }
        return changed;
    }

    private static void Collect(SceneObject obj, int surrounding, Canvas? layer)
    {
        CanvasGroup? group = null;
        Mask? mask = null;
        Control? control = null;
        var components = obj.Components;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                // A disabled canvas shows nothing.
                case Canvas { IsDestroyed: false, IsLive: false }: return;
                case Canvas { IsDestroyed: false } canvas:
                    if (layer == null || canvas.overrideSorting) AddLayer(layer = canvas);
                    surrounding = Add(new Surrounding { Outer = surrounding, Canvas = canvas });
                    break;
                case CanvasGroup { IsLive: true } found: group = found; break;
                case Mask { IsLive: true } found: mask = found; break;
                case Control { IsLive: true } found:
                    if (found.pressDepth != 0) control = found;
                    if (surrounding >= 0) Surroundings[surrounding].Canvas.WarnUnreachable(found);
                    break;
            }
        }
        // The canvas of this object is being destroyed.
        if (layer == null) return;
        if (group != null) surrounding = Add(Surroundings[surrounding] with { Outer = surrounding, Group = group, Mask = null, Control = null });
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { IsLive: true } graphic) layer.Parts.Add(new ScreenPart(graphic, surrounding));
        }
        // A mask clips only what lies below its object, not the graphics on the object itself.
        if (mask != null || control != null)
        {
            surrounding = Add(Surroundings[surrounding] with { Outer = surrounding, Group = null, Mask = mask, Control = control });
        }
        var children = obj.Transform.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].Object.ActiveInTree) Collect(children[i].Object, surrounding, layer);
        }
    }

    private static int Add(in Surrounding surrounding)
    {
        Surroundings.Add(surrounding);
        return Surroundings.Count - 1;
    }

    /// <summary>Inserts a canvas by drawing order. There are few, and they are nearly always in order already.</summary>
    private static void AddLayer(Canvas canvas)
    {
        var at = Layers.Count;
        while (at > 0 && IsAbove(Layers[at - 1], canvas)) at--;
        Layers.Insert(at, canvas);
    }

    private static bool IsAbove(Canvas a, Canvas b) => a.order > b.order || a.order == b.order && a.Depth < b.Depth;

    /// <summary>Updates the effects of groups, masks and pressed controls. Outer entries come before inner ones.</summary>
    private static void RefreshSurroundings()
    {
        var all = CollectionsMarshal.AsSpan(Surroundings);
        for (var i = 0; i < all.Length; i++)
        {
            ref var at = ref all[i];
            var outer = at.Outer < 0 ? new Surrounding { Alpha = 1, TakesHits = true } : all[at.Outer];
            var (alpha, clip, shift, takesHits) = (outer.Alpha, outer.Clip, outer.Shift, outer.TakesHits);
            if (at.Group is { } group)
            {
                alpha *= Math.Clamp(group.alpha, 0, 1);
                takesHits &= group.blocksRaycasts;
            }
            if (at.Mask?.Rect is { } rect)
            {
                clip = CutByMask(clip, rect);
                // An empty area must not be mistaken for "no limit".
                if (clip.IsEmpty) clip = new PixelRect(-1, -1, -1, -1);
            }
            if (at.Control is { PressOffset: not 0 and var depth } pressed)
            {
                shift += Vector3.TransformNormal(new Vector3(0, -depth, 0), pressed.Transform.ToWorld);
            }
            at.Alpha = alpha;
            at.Clip = clip;
            at.Shift = shift;
            at.TakesHits = takesHits;
        }
    }

    /// <summary>
    /// The alpha and the clipping area of a model or effect on a screen, from the groups and masks around it. An area without width is no
    /// limit.
    /// </summary>
    public static (float Alpha, PixelRect Clip) SeenOf(Renderer renderer)
    {
        var (alpha, clip) = (1f, default(PixelRect));
        for (var at = renderer.Transform; at != null; at = at.Parent)
        {
            if (at.Object.Get<CanvasGroup>() is { IsActive: true } group) alpha *= Math.Clamp(group.alpha, 0, 1);
            if (at == renderer.Transform || at.Object.Get<Mask>() is not { IsActive: true, Rect: { } rect }) continue;
            clip = CutByMask(clip, rect);
            if (clip.IsEmpty) return (0, clip);
        }
        return (alpha, clip);
    }

    private static PixelRect CutByMask(PixelRect clip, UIRect mask) => clip == default ? OnDisplay(mask) : OnDisplay(mask).Cut(clip);

    /// <summary>The area that a rectangle covers in the drawn frame: a list that moves takes its clipping area along between two steps too.</summary>
    private static PixelRect OnDisplay(UIRect rect)
    {
        var (toWorld, min, max) = (rect.Drawn, rect.Min, rect.Max);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in (ReadOnlySpan<Vector2>)[min, new(min.X, max.Y), max, new(max.X, min.Y)])
        {
            var pixel = WorldToScreen(Vector3.Transform(new Vector3(corner, 0), toWorld));
            low = Vector2.Min(low, pixel);
            high = Vector2.Max(high, pixel);
        }
        return PixelRect.Around(low, high);
    }
}
