namespace Game.Screens;

/// <summary>For a button that does more while it is held. A long press no longer counts as a click.</summary>
public sealed class HoldPress : Component, IPointerDown, IPointerUp
{
    /// <summary>Real seconds after which a press counts as held.</summary>
    public float after = 0.5f;
    public ActionList onDown = new();
    public ActionList onUp = new();

    private double pressTime;

    public void OnPointerDown(PointerData data)
    {
        pressTime = Time.RealNow;
        onDown.Invoke();
    }

    public void OnPointerUp(PointerData data)
    {
        // Hold actions run at the end of a frame, so in the frame in which the time is up, the press is still a click.
        if (Time.RealNow - pressTime > after + Time.UnscaledStep / 2) data.CanClick = false;
        onUp.Invoke();
    }
}
