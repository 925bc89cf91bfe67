using System.Numerics;

namespace Engine;

/// <summary>
/// The state of the pointer during a press. Handlers may redirect it: the object in <see cref="PressedObject"/> gets the release and the click, the
/// object in <see cref="DraggedObject"/> gets the drag events.
/// </summary>
public sealed class PointerData
{
    /// <summary>In pixels from the lower left.</summary>
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }
    /// <summary>Movement since the last event.</summary>
    public Vector2 Delta { get; set; }
    /// <summary>The camera that looks at the screens; null while the standard view is used.</summary>
    public Camera? Camera => UISystem.Camera;

    /// <summary>The topmost object under the pointer now.</summary>
    public SceneObject? HoveredObject { get; set; }
    public SceneObject? PressedObject { get; set; }
    public SceneObject? DraggedObject { get; set; }

    /// <summary>Whether the release may still become a click.</summary>
    public bool CanClick { get; set; }
    /// <summary>Whether the pointer has moved far enough to drag. Still true during a click that follows.</summary>
    public bool IsDragging { get; set; }
    /// <summary>
    /// Whether a drag only starts after a minimum distance. A handler of the press may set it to false, so that the first movement starts
    /// the drag.
    /// </summary>
    public bool WaitsForDrag { get; set; } = true;

    /// <summary>Redirects the press and the drag to another object.</summary>
    public void RedirectTo(SceneObject target)
    {
        UISystem.Selected = target;
        CanClick = true;
        PressedObject = target;
        DraggedObject = target;
    }
}
