namespace Game.Screens;

/// <summary>Tells a swipe to the left, one to the right, and a tap apart.</summary>
public sealed class UIDragEvent : Component, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    private const float ShortestSwipe = 100;

    public ActionList OnClickPointEvent = new();
    /// <summary>The finger went to the right.</summary>
    public ActionList OnSliderLeft = new();
    public ActionList OnSliderRight = new();

    public float posX { get; private set; }

    public void OnBeginDrag(PointerData data) => posX = data.Position.X;

    public void OnDrag(PointerData data) { }

    public void OnEndDrag(PointerData data)
    {
        var way = data.Position.X - posX;
        if (way > ShortestSwipe) OnSliderLeft.Invoke();
        else if (way < -ShortestSwipe) OnSliderRight.Invoke();
    }

    public void OnPointerClick(PointerData data)
    {
        if (!data.IsDragging) OnClickPointEvent.Invoke();
    }
}
