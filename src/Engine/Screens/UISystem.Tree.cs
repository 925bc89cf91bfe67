using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A graphic, and the index of the <see cref="Engine.BranchState"/> that applies to it.</summary>
internal readonly record struct ScreenPart(Graphic Graphic, int BranchIndex);

/// <summary>
/// What applies to all graphics of a branch of the tree. Each entry adds a group, a mask, a control or a canvas to its parent entry.
/// </summary>
internal struct BranchState
{
    public int ParentIndex;
    public Canvas Canvas;
    public CanvasGroup? Group;
    public Mask? Mask;
    /// <summary>A control whose children move down while it is pressed.</summary>
    public Control? Control;
    public float Alpha;
    public PixelRect Clip;
    /// <summary>The offset at which the graphics are drawn, in units.</summary>
    public Vector3 Offset;
    /// <summary>Whether the pointer can reach anything in it.</summary>
    public bool ReceivesPointer;
}

public static partial class UISystem
{
    private static readonly List<Canvas> RootCanvases = [];
    private static readonly List<Canvas> LayerCanvases = [];
    private static readonly List<BranchState> BranchStates = [];
    private static int treeVersion;
    private static int builtVersion;

    /// <summary>Called when a part of a screen was added, removed, reordered, shown or hidden.</summary>
    internal static void MarkTreeChanged() => treeVersion++;

    /// <summary>
    /// Called when a part of a screen is activated. Logs an error if it has no rectangle, because nothing would be seen of it.
    /// </summary>
    internal static void OnPartActivated(Component part)
    {
        treeVersion++;
        if (part.Rect == null) Log.Error($"{part} needs a rectangle: its object must be made with isRect");
    }

    private static void ResetTree()
    {
        Canvas.Reset();
        RootCanvases.Clear();
        LayerCanvases.Clear();
        BranchStates.Clear();
        treeVersion++;
    }

    /// <summary>Sorts all shown graphics into the canvases that draw them, when that may have changed since the last time.</summary>
    private static void RefreshTree()
    {
        if (!HaveCanvasesChanged() && builtVersion == treeVersion) return;
        builtVersion = treeVersion;
        RootCanvases.Clear();
        LayerCanvases.Clear();
        BranchStates.Clear();
        for (var i = 0; i < Canvas.Live.Count; i++) Canvas.Live[i].Parts.Clear();
        for (var i = 0; i < Canvas.Live.Count; i++)
        {
            var canvas = Canvas.Live[i];
            if (canvas.ParentCanvas != null) continue;
            RootCanvases.Add(canvas);
            CollectParts(canvas.Object, branchIndex: -1, layer: null);
        }
    }

    /// <summary>
    /// Compares the order and depth of all canvases with those at the last call, because changing these doesn't call
    /// <see cref="MarkTreeChanged"/>.
    /// </summary>
    private static bool HaveCanvasesChanged()
    {
        var changed = false;
        for (var i = 0; i < Canvas.Live.Count; i++)
        {
            var canvas = Canvas.Live[i];
            var sorting = (canvas.order, canvas.overrideSorting, canvas.Depth);
            changed |= canvas.LastSorting != sorting;
            canvas.LastSorting = sorting;
        }
        return changed;
    }

    /// <summary>
    /// Adds the graphics on an object and below it to the canvas that draws them, <paramref name="layer"/> or one that is found on the way.
    /// Canvases, groups, masks and controls on the object begin a new branch.
    /// </summary>
    private static void CollectParts(SceneObject obj, int branchIndex, Canvas? layer)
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
                case Canvas { IsDestroyed: false, HasJoinedEngine: false }: return;
                case Canvas { IsDestroyed: false } canvas:
                    if (layer == null || canvas.overrideSorting)
                    {
                        layer = canvas;
                        AddLayer(canvas);
                    }
                    branchIndex = AddBranch(new BranchState { ParentIndex = branchIndex, Canvas = canvas });
                    break;
                case CanvasGroup { HasJoinedEngine: true } activeGroup: group = activeGroup; break;
                case Mask { HasJoinedEngine: true } activeMask: mask = activeMask; break;
                case Control { HasJoinedEngine: true } activeControl:
                    if (activeControl.pressDepth != 0) control = activeControl;
                    if (branchIndex >= 0) BranchStates[branchIndex].Canvas.WarnUnreachable(activeControl);
                    break;
            }
        }
        // The canvas of this object is being destroyed.
        if (layer == null) return;
        if (group != null)
        {
            branchIndex = AddBranch(BranchStates[branchIndex] with { ParentIndex = branchIndex, Group = group, Mask = null, Control = null });
        }
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { HasJoinedEngine: true } graphic) layer.Parts.Add(new ScreenPart(graphic, branchIndex));
        }
        // A mask clips only what lies below its object, not the graphics on the object itself.
        if (mask != null || control != null)
        {
            branchIndex = AddBranch(BranchStates[branchIndex] with { ParentIndex = branchIndex, Group = null, Mask = mask, Control = control });
        }
        var children = obj.Transform.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].Object.ActiveInTree) CollectParts(children[i].Object, branchIndex, layer);
        }
    }

    private static int AddBranch(in BranchState branch)
    {
        BranchStates.Add(branch);
        return BranchStates.Count - 1;
    }

    /// <summary>Inserts a canvas by drawing order. There are few, and they are nearly always in order already.</summary>
    private static void AddLayer(Canvas canvas)
    {
        var index = LayerCanvases.Count;
        while (index > 0 && IsAbove(LayerCanvases[index - 1], canvas)) index--;
        LayerCanvases.Insert(index, canvas);
    }

    private static bool IsAbove(Canvas a, Canvas b) => a.order > b.order || (a.order == b.order && a.Depth < b.Depth);

    /// <summary>Updates the effects of groups, masks and pressed controls. Parent entries come before those below them.</summary>
    private static void RefreshBranchStates()
    {
        var states = CollectionsMarshal.AsSpan(BranchStates);
        for (var i = 0; i < states.Length; i++)
        {
            ref var state = ref states[i];
            var parentState = state.ParentIndex < 0 ? new BranchState { Alpha = 1, ReceivesPointer = true } : states[state.ParentIndex];
            state.Alpha = parentState.Alpha;
            state.Clip = parentState.Clip;
            state.Offset = parentState.Offset;
            state.ReceivesPointer = parentState.ReceivesPointer;
            if (state.Group is { } group)
            {
                state.Alpha *= Math.Clamp(group.alpha, 0, 1);
                state.ReceivesPointer &= group.blocksRaycasts;
            }
            if (state.Mask?.Rect is { } rect)
            {
                state.Clip = ClipByMask(state.Clip, rect);
                // An empty area must not be mistaken for "no limit".
                if (state.Clip.IsEmpty) state.Clip = new PixelRect(-1, -1, -1, -1);
            }
            if (state.Control is { } control && control.PressOffset != 0)
            {
                state.Offset += Vector3.TransformNormal(new Vector3(0, -control.PressOffset, 0), control.Transform.ToWorld);
            }
        }
    }

    /// <summary>
    /// The alpha and the clipping area of a model or effect on a screen, from the groups and masks around it. An area without width is no
    /// limit.
    /// </summary>
    public static (float Alpha, PixelRect Clip) VisibilityOf(Renderer renderer)
    {
        var alpha = 1f;
        var clip = default(PixelRect);
        for (var current = renderer.Transform; current != null; current = current.Parent)
        {
            if (current.Object.Get<CanvasGroup>() is { IsActive: true } group) alpha *= Math.Clamp(group.alpha, 0, 1);
            // A mask clips only what lies below its object.
            if (current == renderer.Transform) continue;
            if (current.Object.Get<Mask>() is not { IsActive: true, Rect: { } rect }) continue;
            clip = ClipByMask(clip, rect);
            if (clip.IsEmpty) return (0, clip);
        }
        return (alpha, clip);
    }

    private static PixelRect ClipByMask(PixelRect clip, UIRect mask) => clip == default ? PixelBoundsOf(mask) : PixelBoundsOf(mask).Intersect(clip);

    /// <summary>The area that a rectangle covers in the drawn frame: a list that moves takes its clipping area along between two steps too.</summary>
    private static PixelRect PixelBoundsOf(UIRect rect)
    {
        var toWorld = rect.DrawnToWorld;
        var (min, max) = (rect.Min, rect.Max);
        var pixelMin = new Vector2(float.MaxValue);
        var pixelMax = new Vector2(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[min, new(min.X, max.Y), max, new(max.X, min.Y)])
        {
            var pixel = WorldToScreen(Vector3.Transform(new Vector3(corner, 0), toWorld));
            pixelMin = Vector2.Min(pixelMin, pixel);
            pixelMax = Vector2.Max(pixelMax, pixel);
        }
        return PixelRect.FromCorners(pixelMin, pixelMax);
    }
}
