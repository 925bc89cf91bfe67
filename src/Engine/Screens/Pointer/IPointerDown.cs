namespace Engine;

/// <summary>Handles a press.</summary>
public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerData data);
}
