namespace Engine;

/// <summary>Handles the release at the end of a drag.</summary>
public interface IEndDrag : IPointerHandler
{
    void OnEndDrag(PointerData data);
}
