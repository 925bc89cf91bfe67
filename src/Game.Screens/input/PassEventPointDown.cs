namespace Game.Screens;

/// <summary>Hands the touch over as a press, for what answers to being held.</summary>
public sealed class PassEventPointDown : PassEventOnlyClick, IPotentialDrag, IDrag
{
    public void OnInitializePotentialDrag(PointerData data) => PassEventDown<IPointerDown>(data);

    public void OnDrag(PointerData data) { }
}
