namespace Engine;

/// <summary>The finger moved during a drag. Only who handles this can be dragged at all.</summary>
public interface IDrag : IPointerHandler
{
    void OnDrag(PointerData data);
}
