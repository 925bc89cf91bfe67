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

    private readonly PointerData finger = new();
    private bool isDown;

    protected internal override void Join() => Live.Add(this);

    protected internal override void Leave()
    {
        Live.Remove(this);
        SetDown(false);
    }

    /// <summary>
    /// Presses the object if its key went down in this step. A screen that covered the object and closes on that key may call this again.
    /// </summary>
    public void TakePress()
    {
        if (!isDown && Input.Pressed(action) && IsReachable()) Press();
    }

    /// <summary>Keeps the next release of every key from counting as a click, because it isn't the player's.</summary>
    internal static void CancelClicks()
    {
        foreach (var hotkey in Live) hotkey.finger.CanClick = false;
    }

    internal void TakeRelease()
    {
        if (isDown && (!Input.Held(action) || Input.Released(action))) Release();
    }

    private bool IsReachable()
    {
        if (Rect is not { } rect) return false;
        finger.Position = UISystem.WorldToScreen(rect.TransformPoint(new System.Numerics.Vector3((rect.Min + rect.Max) / 2, 0)));
        return UISystem.HitFirst(finger.Position) is { } hit && hit.Transform.IsBelow(Transform);
    }

    private void Press()
    {
        SetDown(true);
        finger.PressPosition = finger.Position;
        finger.Over = finger.Press = Object;
        finger.CanClick = true;
        UISystem.Send<IPointerDown>(Object, finger);
    }

    private void Release()
    {
        SetDown(false);
        UISystem.Send<IPointerUp>(finger.Press, finger);
        // Like the pointer, the key must still be over the object: a screen may have opened above it since the press.
        if (finger.CanClick && IsReachable()) UISystem.Send<IPointerClick>(finger.Press, finger);
        finger.Press = null;
    }

    private void SetDown(bool down)
    {
        isDown = down;
        if (Object.Get<Control>() is { } control) control.IsHeldByKey = down;
    }
}
