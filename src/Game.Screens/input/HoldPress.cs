namespace Game.Screens;

/// <summary>Beside a button that does more while it is held. A press that lasted is no click any more.</summary>
public sealed class HoldPress : Component, IPointerDown, IPointerUp
{
    /// <summary>Real seconds after which the holding counts.</summary>
    public float after = 0.5f;
    public ActionList onDown = new();
    public ActionList onUp = new();

    private double since;

    public void OnPointerDown(PointerData data)
    {
        since = Time.Real;
        onDown.Invoke();
    }

    public void OnPointerUp(PointerData data)
    {
        // What is held acts at the end of a frame, so the frame in which the time is up belongs to the click.
        if (Time.Real - since > after + Time.UnscaledStep / 2) data.CanClick = false;
        onUp.Invoke();
    }
}
