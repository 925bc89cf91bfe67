namespace Engine;

/// <summary>Handles the movement of the pointer during a drag. Only objects with this handler can be dragged.</summary>
public interface IDrag : IPointerHandler
{
    void OnDrag(PointerData data);
}
