namespace Engine;

/// <summary>Handles the start of a drag.</summary>
public interface IBeginDrag : IPointerHandler
{
    void OnBeginDrag(PointerData data);
}
