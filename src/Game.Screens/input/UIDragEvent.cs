namespace Game.Screens;

/// <summary>Distinguishes a swipe to the left, a swipe to the right, and a tap.</summary>
public sealed class UIDragEvent : Component, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    private const float MinSwipeDistance = 100;

    public ActionList OnClickPointEvent = new();
    /// <summary>Called when the pointer has moved to the right.</summary>
    public ActionList OnSliderLeft = new();
    public ActionList OnSliderRight = new();

    public float posX { get; private set; }

    public void OnBeginDrag(PointerData data) => posX = data.Position.X;

    public void OnDrag(PointerData data) { }

    public void OnEndDrag(PointerData data)
    {
        var distance = data.Position.X - posX;
        if (distance > MinSwipeDistance) OnSliderLeft.Invoke();
        else if (distance < -MinSwipeDistance) OnSliderRight.Invoke();
    }

    public void OnPointerClick(PointerData data)
    {
        if (!data.IsDragging) OnClickPointEvent.Invoke();
    }
}
