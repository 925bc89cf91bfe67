namespace Engine;

/// <summary>The drag began.</summary>
public interface IBeginDrag : IPointerHandler
{
    void OnBeginDrag(PointerData data);
}
