using System.Numerics;

namespace Engine;

public static partial class UISystem
{
    /// <summary>How many layout pixels the pointer must move before a press becomes a drag.</summary>
    private const float DragDistance = 8;

    private static readonly PointerData Pointer = new();
    private static bool isDown;
    private static SceneObject? selected;

    /// <summary>The object that the player last pressed or selected. A selected text field receives what is typed.</summary>
    public static SceneObject? Selected
    {
        get => selected.OrNull();
        set => selected = value;
    }

    /// <summary>The topmost object under the mouse; null over the world.</summary>
    public static SceneObject? Hovered => Pointer.Over is { IsDestroyed: false, ActiveInTree: true } over ? over : null;

    /// <summary>The topmost object under a pixel that takes the pointer.</summary>
    public static SceneObject? HitFirst(Vector2 pixel)
    {
        RefreshTree();
        RefreshSurroundings();
        var ray = Ray(pixel);
        for (var layer = Layers.Count - 1; layer >= 0; layer--)
        {
            var parts = Layers[layer].Parts;
            for (var i = parts.Count - 1; i >= 0; i--)
            {
                var (graphic, surrounding) = parts[i];
                if (graphic.raycastTarget && Surroundings[surrounding].TakesHits && IsHit(graphic, surrounding, ray)) return graphic.Object;
            }
        }
        return null;
    }

    /// <summary>Sends an event to an object, or else to its nearest ancestor that handles it. Returns the object that handled it.</summary>
    public static SceneObject? Send<T>(SceneObject? target, PointerData data) where T : class, IPointerHandler
    {
        var handler = HandlerOf<T>(target);
        if (handler != null) Deliver<T>(handler, data);
        return handler;
    }

    private static void Deliver<T>(SceneObject handler, PointerData data) where T : class, IPointerHandler
    {
        var components = handler.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not T || !components[i].IsActive) continue;
            try
            {
                Call<T>(components[i], data);
            }
            catch (Exception error)
            {
                Log.Error($"{components[i]}: {error}");
            }
        }
    }

    /// <summary>Sends a drag event. All events of a drag go to the one object that handles <see cref="IDrag"/>.</summary>
    private static void SendDragged<T>() where T : class, IPointerHandler
    {
        if (HandlerOf<IDrag>(Pointer.Drag) is { } dragged) Deliver<T>(dragged, Pointer);
    }

    /// <summary>The object itself or its nearest ancestor that handles an event.</summary>
    public static SceneObject? HandlerOf<T>(SceneObject? target) where T : class, IPointerHandler
    {
        for (var at = target.OrNull()?.Transform; at != null; at = at.Parent)
        {
            if (!at.Object.ActiveInTree) return null;
            var components = at.Object.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is T && components[i].IsActive) return at.Object;
            }
        }
        return null;
    }

    private static void Call<T>(Component component, PointerData data)
    {
        if (typeof(T) == typeof(IPointerDown)) ((IPointerDown)component).OnPointerDown(data);
        else if (typeof(T) == typeof(IPointerUp)) ((IPointerUp)component).OnPointerUp(data);
        else if (typeof(T) == typeof(IPointerClick)) ((IPointerClick)component).OnPointerClick(data);
        else if (typeof(T) == typeof(IPotentialDrag)) ((IPotentialDrag)component).OnInitializePotentialDrag(data);
        else if (typeof(T) == typeof(IBeginDrag)) ((IBeginDrag)component).OnBeginDrag(data);
        else if (typeof(T) == typeof(IDrag)) ((IDrag)component).OnDrag(data);
        else if (typeof(T) == typeof(IEndDrag)) ((IEndDrag)component).OnEndDrag(data);
        else if (typeof(T) == typeof(IWheel)) ((IWheel)component).OnWheel(data);
    }

    /// <summary>Keeps the next release from counting as a click, because it isn't the player's.</summary>
    internal static void CancelClick() => Pointer.CanClick = false;

    private static void ResetPointer()
    {
        Pointer.Over = null;
        Pointer.Press = null;
        Pointer.Drag = null;
        Pointer.Position = default;
        Pointer.IsDragging = isDown = false;
        selected = null;
    }

    /// <summary>Handles the step's input events in order, so that a press and a release within one step both count.</summary>
    internal static void RunPointer()
    {
        FitCanvases();
        foreach (ref readonly var happened in Input.Events)
        {
            switch (happened.Kind)
            {
                case InputKind.Mouse: MoveTo(happened.Place); break;
                case InputKind.Wheel: Turn(happened.Place); break;
                case InputKind.Press when happened.Key == Key.MouseLeft: PressDown(); break;
                case InputKind.Release when happened.Key == Key.MouseLeft: Release(); break;
                default: InputField.Current?.Take(happened); break;
            }
        }
        // Screens may have moved or opened under a mouse that stands still.
        Pointer.Over = HitFirst(Pointer.Position);
        RunHotkeys();
    }

    private static void MoveTo(Vector2 pixel)
    {
        if (pixel == Pointer.Position) return;
        Pointer.Delta = pixel - Pointer.Position;
        Pointer.Position = pixel;
        if (!isDown || HandlerOf<IDrag>(Pointer.Drag) == null) return;
        if (!Pointer.IsDragging && !BeginDrag()) return;
        Pointer.Over = HitFirst(pixel);
        SendDragged<IDrag>();
    }

    private static bool BeginDrag()
    {
        var moved = (Pointer.Position - Pointer.PressPosition).Length() * CanvasScaler.LayoutSize(null).Y / Display.Height;
        if (Pointer.WaitsForDrag && moved < DragDistance) return false;
        Pointer.IsDragging = true;
        SendDragged<IBeginDrag>();
        // The dragged object takes the press away from the button under the pointer.
        if (Pointer.Press == null || HandlerOf<IDrag>(Pointer.Drag) == Pointer.Press) return true;
        Send<IPointerUp>(Pointer.Press, Pointer);
        Pointer.Press = null;
        Pointer.CanClick = false;
        return true;
    }

    private static void PressDown()
    {
        isDown = true;
        Pointer.PressPosition = Pointer.Position;
        Pointer.Delta = default;
        Pointer.IsDragging = false;
        Pointer.CanClick = Pointer.WaitsForDrag = true;
        var over = Pointer.Over = HitFirst(Pointer.Position);
        var (pressed, clicked) = (HandlerOf<IPointerDown>(over), HandlerOf<IPointerClick>(over));
        Selected = clicked ?? pressed;
        // Use the inner one: a list row that is a button may contain a toggle that handles the click itself.
        Pointer.Press = pressed == null || clicked?.Transform.IsBelow(pressed.Transform) == true ? clicked : pressed;
        Pointer.Drag = HandlerOf<IDrag>(over);
        Send<IPointerDown>(over, Pointer);
        SendDragged<IPotentialDrag>();
    }

    private static void Release()
    {
        if (!isDown) return;
        isDown = false;
        var over = Pointer.Over = HitFirst(Pointer.Position);
        var clicked = HandlerOf<IPointerClick>(Pointer.Press);
        Send<IPointerUp>(Pointer.Press, Pointer);
        if (Pointer.CanClick && clicked != null && clicked == HandlerOf<IPointerClick>(over)) Send<IPointerClick>(clicked, Pointer);
        if (Pointer.IsDragging) SendDragged<IEndDrag>();
        Pointer.Press = null;
        Pointer.Drag = null;
        Pointer.IsDragging = false;
    }

    private static void Turn(Vector2 notches)
    {
        Pointer.Delta = notches;
        Send<IWheel>(HitFirst(Pointer.Position), Pointer);
    }

    private static bool IsHit(Graphic graphic, int surrounding, (Vector3, Vector3) ray)
    {
        if (graphic.Rect is not { } rect || !rect.TryIntersect(ray, out var point)) return false;
        if (!rect.Contains(point) || Surroundings[surrounding].Canvas.Object.Get<HitTest>() is not { IsActive: true }) return false;
        for (var at = surrounding; at >= 0; at = Surroundings[at].Outer)
        {
            if (Surroundings[at].Mask?.Rect is { } mask && !(mask.TryIntersect(ray, out var seen) && mask.Contains(seen))) return false;
        }
        return true;
    }
}
