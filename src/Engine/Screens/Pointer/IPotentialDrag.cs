namespace Engine;

/// <summary>Handles a press on an object that can be dragged.</summary>
public interface IPotentialDrag : IPointerHandler
{
    void OnInitializePotentialDrag(PointerData data);
}
