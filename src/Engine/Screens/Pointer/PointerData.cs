using System.Numerics;

namespace Engine;

/// <summary>
/// One press of the finger from its beginning to its end. Handlers may hand it on: whoever is put into <see cref="Press"/> gets the
/// release and the click, whoever is put into <see cref="Drag"/> gets the drags.
/// </summary>
public sealed class PointerData
{
    /// <summary>In pixels from the lower left.</summary>
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }
    /// <summary>Movement since the last event.</summary>
    public Vector2 Delta { get; set; }
    /// <summary>The camera of the screens; null while the standard view does.</summary>
    public Camera? Camera => UISystem.Camera;

    /// <summary>The topmost object under the pointer now.</summary>
    public SceneObject? Over { get; set; }
    public SceneObject? Press { get; set; }
    public SceneObject? Drag { get; set; }

    /// <summary>Whether the release may still become a click.</summary>
    public bool CanClick { get; set; }
    /// <summary>Whether the finger has moved so far that it drags. A click that follows is marked by it.</summary>
    public bool IsDragging { get; set; }
    /// <summary>Switched off while the press begins, the drag starts with the first movement.</summary>
    public bool WaitsForDrag { get; set; } = true;

    /// <summary>Makes another object the one that was pressed and that is dragged.</summary>
    public void HandTo(SceneObject target)
    {
        UISystem.Selected = target;
        CanClick = true;
        Press = Drag = target;
    }
}
