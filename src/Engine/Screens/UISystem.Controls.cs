namespace Engine;

public static partial class UISystem
{
    private static void RunKeyPresses()
    {
        for (var i = KeyPress.Live.Count - 1; i >= 0; i--)
        {
            if (i < KeyPress.Live.Count) KeyPress.Live[i].Run();
        }
    }

    /// <summary>Tells all controls which of them the finger is on.</summary>
    private static void RefreshControls()
    {
        var hovered = ControlOf(Hovered);
        var pressed = isDown && !Finger.IsDragging ? ControlOf(Finger.Press) : null;
        for (var i = 0; i < Control.Live.Count; i++)
        {
            var control = Control.Live[i];
            control.IsHovered = control == hovered;
            control.IsPressed = control == pressed && control == hovered || control.IsHeldByKey;
            control.RefreshLook();
            (control as InputField)?.Show();
        }
    }

    private static Control? ControlOf(SceneObject? obj) => obj.OrNull()?.GetInParents<Control>();
}
