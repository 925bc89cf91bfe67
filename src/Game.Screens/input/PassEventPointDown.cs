namespace Game.Screens;

/// <summary>Passes the touch on as a press, for controls that react to being held.</summary>
public sealed class PassEventPointDown : PassEventOnlyClick, IPotentialDrag, IDrag
{
    public void OnInitializePotentialDrag(PointerData data) => PassEventDown<IPointerDown>(data);

    public void OnDrag(PointerData data) { }
}
