namespace Game.Screens;

/// <summary>Hands the touch over as soon as it begins, so that what lies below can be dragged.</summary>
public sealed class PassEventCanDrag : PassEventOnlyClick, IPotentialDrag, IDrag
{
    public void OnInitializePotentialDrag(PointerData data) => PassEventDown<IPotentialDrag>(data);

    public void OnDrag(PointerData data) { }
}
