namespace Engine;

/// <summary>The finger came down on something that can be dragged.</summary>
public interface IPotentialDrag : IPointerHandler
{
    void OnInitializePotentialDrag(PointerData data);
}
