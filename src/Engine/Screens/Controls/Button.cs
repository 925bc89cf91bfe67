namespace Engine;

/// <summary>A control that does something when it is clicked.</summary>
public class Button : Control, IPointerDown, IPointerUp, IPointerClick
{
    public ActionList onClick = new();

    public virtual void OnPointerDown(PointerData data) { }

    public virtual void OnPointerUp(PointerData data) { }

    public virtual void OnPointerClick(PointerData data)
    {
        if (IsUsable) onClick.Invoke();
    }
}
