using System.Numerics;

namespace Engine;

public static partial class UISystem
{
    /// <summary>How many layout pixels the pointer must move before a press becomes a drag.</summary>
    private const float DragDistance = 8;

    private static readonly PointerData Pointer = new();
    private static bool isPointerDown;
    private static SceneObject? selected;

    /// <summary>The object that the player last pressed or selected. A selected text field receives what is typed.</summary>
    public static SceneObject? Selected
    {
        get => selected.OrNull();
        set => selected = value;
    }

    /// <summary>The topmost object under the mouse; null over the world.</summary>
    public static SceneObject? Hovered => Pointer.HoveredObject is { IsDestroyed: false, ActiveInTree: true } hoveredObject ? hoveredObject : null;

    /// <summary>The topmost object under a pixel that takes the pointer.</summary>
    public static SceneObject? FindTopmostAt(Vector2 pixel)
    {
        RefreshTree();
        RefreshBranchStates();
        var ray = RayThrough(pixel);
        for (var canvasIndex = LayerCanvases.Count - 1; canvasIndex >= 0; canvasIndex--)
        {
            var parts = LayerCanvases[canvasIndex].Parts;
            for (var i = parts.Count - 1; i >= 0; i--)
            {
                var (graphic, branchIndex) = parts[i];
                if (graphic.raycastTarget && BranchStates[branchIndex].ReceivesPointer && IsHit(graphic, branchIndex, ray)) return graphic.Object;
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
                InvokeHandler<T>(components[i], data);
            }
            catch (Exception error)
            {
                Log.Error($"{components[i]}: {error}");
            }
        }
    }

    /// <summary>Sends a drag event. All events of a drag go to the one object that handles <see cref="IDrag"/>.</summary>
    private static void SendToDragged<T>() where T : class, IPointerHandler
    {
        if (HandlerOf<IDrag>(Pointer.DraggedObject) is { } draggedObject) Deliver<T>(draggedObject, Pointer);
    }

    /// <summary>The object itself or its nearest ancestor that handles an event.</summary>
    public static SceneObject? HandlerOf<T>(SceneObject? target) where T : class, IPointerHandler
    {
        for (var current = target.OrNull()?.Transform; current != null; current = current.Parent)
        {
            if (!current.Object.ActiveInTree) return null;
            var components = current.Object.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is T && components[i].IsActive) return current.Object;
            }
        }
        return null;
    }

    /// <summary>Calls the method of the handler interface <typeparamref name="T"/>.</summary>
    private static void InvokeHandler<T>(Component component, PointerData data)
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
        Pointer.HoveredObject = null;
        Pointer.PressedObject = null;
        Pointer.DraggedObject = null;
        Pointer.Position = default;
        Pointer.IsDragging = false;
        isPointerDown = false;
        selected = null;
    }

    /// <summary>Handles the step's input events in order, so that a press and a release within one step both count.</summary>
    internal static void RunPointer()
    {
        FitCanvases();
        foreach (ref readonly var inputEvent in Input.Events)
        {
            switch (inputEvent.Kind)
            {
                case InputKind.Mouse: MovePointer(inputEvent.Value); break;
                case InputKind.Wheel: TurnWheel(inputEvent.Value); break;
                case InputKind.Press when inputEvent.Key == Key.MouseLeft: PressPointer(); break;
                case InputKind.Release when inputEvent.Key == Key.MouseLeft: ReleasePointer(); break;
                default: InputField.Current?.HandleInput(inputEvent); break;
            }
        }
        // Screens may have moved or opened under a mouse that stands still.
        Pointer.HoveredObject = FindTopmostAt(Pointer.Position);
        RunHotkeys();
    }

    private static void MovePointer(Vector2 pixel)
    {
        if (pixel == Pointer.Position) return;
        Pointer.Delta = pixel - Pointer.Position;
        Pointer.Position = pixel;
        if (!isPointerDown || HandlerOf<IDrag>(Pointer.DraggedObject) == null) return;
        if (!Pointer.IsDragging && !TryBeginDrag()) return;
        Pointer.HoveredObject = FindTopmostAt(pixel);
        SendToDragged<IDrag>();
    }

    /// <summary>Begins the drag once the pointer has moved far enough. Returns whether it did.</summary>
    private static bool TryBeginDrag()
    {
        var distance = (Pointer.Position - Pointer.PressPosition).Length() * CanvasScaler.LayoutSize(scaler: null).Y / Display.Height;
        if (Pointer.WaitsForDrag && distance < DragDistance) return false;
        Pointer.IsDragging = true;
        SendToDragged<IBeginDrag>();
        // The dragged object takes the press away from the button under the pointer.
        if (Pointer.PressedObject == null || HandlerOf<IDrag>(Pointer.DraggedObject) == Pointer.PressedObject) return true;
        Send<IPointerUp>(Pointer.PressedObject, Pointer);
        Pointer.PressedObject = null;
        Pointer.CanClick = false;
        return true;
    }

    private static void PressPointer()
    {
        isPointerDown = true;
        Pointer.PressPosition = Pointer.Position;
        Pointer.Delta = default;
        Pointer.IsDragging = false;
        Pointer.CanClick = true;
        Pointer.WaitsForDrag = true;
        var hoveredObject = FindTopmostAt(Pointer.Position);
        Pointer.HoveredObject = hoveredObject;
        var pressHandler = HandlerOf<IPointerDown>(hoveredObject);
        var clickHandler = HandlerOf<IPointerClick>(hoveredObject);
        Selected = clickHandler ?? pressHandler;
        // Use the inner one: a list row that is a button may contain a toggle that handles the click itself.
        var usesClickHandler = pressHandler == null || clickHandler?.Transform.IsBelow(pressHandler.Transform) == true;
        Pointer.PressedObject = usesClickHandler ? clickHandler : pressHandler;
        Pointer.DraggedObject = HandlerOf<IDrag>(hoveredObject);
        Send<IPointerDown>(hoveredObject, Pointer);
        SendToDragged<IPotentialDrag>();
    }

    private static void ReleasePointer()
    {
        if (!isPointerDown) return;
        isPointerDown = false;
        var hoveredObject = FindTopmostAt(Pointer.Position);
        Pointer.HoveredObject = hoveredObject;
        var clickHandler = HandlerOf<IPointerClick>(Pointer.PressedObject);
        Send<IPointerUp>(Pointer.PressedObject, Pointer);
        var isClick = Pointer.CanClick && clickHandler != null && clickHandler == HandlerOf<IPointerClick>(hoveredObject);
        if (isClick) Send<IPointerClick>(clickHandler, Pointer);
        if (Pointer.IsDragging) SendToDragged<IEndDrag>();
        Pointer.PressedObject = null;
        Pointer.DraggedObject = null;
        Pointer.IsDragging = false;
    }

    private static void TurnWheel(Vector2 notches)
    {
        Pointer.Delta = notches;
        Send<IWheel>(FindTopmostAt(Pointer.Position), Pointer);
    }

    /// <summary>Whether a ray meets a graphic in the visible part of a canvas that receives the pointer.</summary>
    private static bool IsHit(Graphic graphic, int branchIndex, (Vector3, Vector3) ray)
    {
        if (graphic.Rect is not { } rect || !rect.TryIntersect(ray, out var point) || !rect.Contains(point)) return false;
        if (BranchStates[branchIndex].Canvas.Object.Get<HitTest>() is not { IsActive: true }) return false;
        for (var index = branchIndex; index >= 0; index = BranchStates[index].ParentIndex)
        {
            if (BranchStates[index].Mask?.Rect is not { } mask) continue;
            if (!mask.TryIntersect(ray, out var maskPoint) || !mask.Contains(maskPoint)) return false;
        }
        return true;
    }
}
