namespace Engine;

/// <summary>The finger left after a drag.</summary>
public interface IEndDrag : IPointerHandler
{
    void OnEndDrag(PointerData data);
}
