using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A graphic in its canvas, with the groups, masks and the canvas around it.</summary>
internal readonly record struct ScreenPart(Graphic Graphic, int Surrounding);

/// <summary>What holds for all graphics of a branch: one more group, mask, control or canvas than for the branch that it grows from.</summary>
internal struct Surrounding
{
    public int Outer;
    public Canvas Canvas;
    public CanvasGroup? Group;
    public Mask? Mask;
    /// <summary>One whose children sink while it is pressed.</summary>
    public Control? Control;
    public float Alpha;
    public PixelRect Clip;
    /// <summary>How far from their place the graphics are seen, in units.</summary>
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

    /// <summary>Something on a screen came, went, moved in order, was shown or hidden.</summary>
    internal static void TreeChanged() => treeVersion++;

    /// <summary>A part of a screen came to life. Without a rectangle nothing would be seen of it, and nobody would know why.</summary>
    internal static void Enter(Component part)
    {
        treeVersion++;
        if (part.Rect == null) Log.Error($"{part} needs a rectangle: its object must be made with isRect");
    }

    /// <summary>Lets pictures between two steps show graphics on their way.</summary>
    internal static void NotePlaces(float reach)
    {
        foreach (var layer in Layers)
        {
            foreach (var (graphic, _) in layer.Parts) graphic.Passage.Note(graphic.Transform, reach);
        }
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

    /// <summary>Orders are fields that anybody writes, and places move, so they are compared.</summary>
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
                // Switched off, a canvas shows nothing.
                case Canvas { IsGone: false, IsLive: false }: return;
                case Canvas { IsGone: false } canvas:
                    if (layer == null || canvas.overrideSorting) AddLayer(layer = canvas);
                    surrounding = Add(new Surrounding { Outer = surrounding, Canvas = canvas });
                    break;
                case CanvasGroup { IsLive: true } found: group = found; break;
                case Mask { IsLive: true } found: mask = found; break;
                case Control { IsLive: true } found:
                    if (found.pressDepth != 0) control = found;
                    if (surrounding >= 0) Surroundings[surrounding].Canvas.TellUnreachable(found);
                    break;
            }
        }
        // Its canvas is just being destroyed.
        if (layer == null) return;
        if (group != null) surrounding = Add(Surroundings[surrounding] with { Outer = surrounding, Group = group, Mask = null, Control = null });
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { IsLive: true } graphic) layer.Parts.Add(new ScreenPart(graphic, surrounding));
        }
        // A mask cuts what lies below it, not the frame on its own object.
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

    /// <summary>Few layers, and nearly always in order already.</summary>
    private static void AddLayer(Canvas canvas)
    {
        var at = Layers.Count;
        while (at > 0 && IsAbove(Layers[at - 1], canvas)) at--;
        Layers.Insert(at, canvas);
    }

    private static bool IsAbove(Canvas a, Canvas b) => a.order > b.order || a.order == b.order && a.Depth < b.Depth;

    /// <summary>Brings up to date what groups and masks do now. The outer ones come first.</summary>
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
                var own = OnDisplay(rect);
                clip = clip == default ? own : own.Cut(clip);
                // What is cut away wholly must not look like "no limit".
                if (clip.IsEmpty) clip = new PixelRect(-1, -1, -1, -1);
            }
            if (at.Control is { Sunk: not 0 and var depth } pressed)
            {
                shift += Vector3.TransformNormal(new Vector3(0, -depth, 0), pressed.Transform.ToWorld);
            }
            (at.Alpha, at.Clip, at.Shift, at.TakesHits) = (alpha, clip, shift, takesHits);
        }
    }

    /// <summary>What groups and masks leave to be seen of a model or an effect on a screen. A part without width is no limit.</summary>
    public static (float Alpha, PixelRect Clip) SeenOf(Renderer renderer)
    {
        var (alpha, clip) = (1f, default(PixelRect));
        for (var at = renderer.Transform; at != null; at = at.Parent)
        {
            if (at.Object.Get<CanvasGroup>() is { IsActive: true } group) alpha *= Math.Clamp(group.alpha, 0, 1);
            if (at == renderer.Transform || at.Object.Get<Mask>() is not { IsActive: true, Rect: { } rect }) continue;
            var own = OnDisplay(rect);
            clip = clip == default ? own : own.Cut(clip);
            if (clip.IsEmpty) return (0, clip);
        }
        return (alpha, clip);
    }

    private static PixelRect OnDisplay(UIRect rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var pixel = WorldToScreen(corner);
            (low, high) = (Vector2.Min(low, pixel), Vector2.Max(high, pixel));
        }
        return PixelRect.Around(low, high);
    }
}
