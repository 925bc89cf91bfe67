using System.Numerics;

namespace Engine;

/// <summary>
/// Lets a key press, release and click the object, as the pointer does. While something covers the object, the key does nothing either.
/// </summary>
[RequiresRect]
public sealed class Hotkey : Component
{
    /// <summary>The action whose keys press it; see <see cref="Input.Bind"/>.</summary>
    public string action = "";

    internal static readonly List<Hotkey> Live = [];

    private readonly PointerData pointer = new();
    private bool isHeld;

    protected internal override void JoinEngine() => Live.Add(this);

    protected internal override void LeaveEngine()
    {
        Live.Remove(this);
        SetHeld(false);
    }

    /// <summary>
    /// Presses the object if its key went down in this step. A screen that covered the object and closes on that key may call this again.
    /// </summary>
    public void HandlePress()
    {
        if (!isHeld && Input.Pressed(action) && IsReachable()) Press();
    }

    /// <summary>Keeps the next release of every key from counting as a click, because it isn't the player's.</summary>
    internal static void CancelClicks()
    {
        foreach (var hotkey in Live) hotkey.pointer.CanClick = false;
    }

    internal void HandleRelease()
    {
        if (isHeld && (!Input.Held(action) || Input.Released(action))) Release();
    }

    /// <summary>Whether the pointer could press the object: moves it to the object's center and checks what is topmost there.</summary>
    private bool IsReachable()
    {
        if (Rect is not { } rect) return false;
        var center = new Vector3((rect.Min + rect.Max) / 2, 0);
        pointer.Position = UISystem.WorldToScreen(rect.TransformPoint(center));
        return UISystem.FindTopmostAt(pointer.Position) is { } hitObject && hitObject.Transform.IsBelow(Transform);
    }

    private void Press()
    {
        SetHeld(true);
        pointer.PressPosition = pointer.Position;
        pointer.HoveredObject = Object;
        pointer.PressedObject = Object;
        pointer.CanClick = true;
        UISystem.Send<IPointerDown>(Object, pointer);
    }

    private void Release()
    {
        SetHeld(false);
        UISystem.Send<IPointerUp>(pointer.PressedObject, pointer);
        // Like the pointer, the key must still be over the object: a screen may have opened above it since the press.
        if (pointer.CanClick && IsReachable()) UISystem.Send<IPointerClick>(pointer.PressedObject, pointer);
        pointer.PressedObject = null;
    }

    private void SetHeld(bool held)
    {
        isHeld = held;
        if (Object.Get<Control>() is { } control) control.IsHeldByKey = held;
    }
}
