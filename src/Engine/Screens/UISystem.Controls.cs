namespace Engine;

public static partial class UISystem
{
    private static void RunHotkeys()
    {
        // Handle all presses before the first release. Otherwise a screen that closes on release would let the same key press through to
        // the screen below.
        for (var i = Hotkey.Live.Count - 1; i >= 0; i--)
        {
            if (i < Hotkey.Live.Count) Hotkey.Live[i].HandlePress();
        }
        for (var i = Hotkey.Live.Count - 1; i >= 0; i--)
        {
            if (i < Hotkey.Live.Count) Hotkey.Live[i].HandleRelease();
        }
    }

    /// <summary>Updates the hovered and pressed state of all controls, and how they look.</summary>
    private static void RefreshControls()
    {
        var hovered = ControlOf(Hovered);
        var pressed = isPointerDown && !Pointer.IsDragging ? ControlOf(Pointer.PressedObject) : null;
        for (var i = 0; i < Control.Live.Count; i++)
        {
            var control = Control.Live[i];
            control.IsHovered = control == hovered;
            control.IsPressed = (control == pressed && control == hovered) || control.IsHeldByKey;
            control.RefreshLook();
            control.ShowValue();
        }
    }

    private static Control? ControlOf(SceneObject? obj) => obj.OrNull()?.GetInParents<Control>();
}
