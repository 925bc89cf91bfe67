namespace Engine;

/// <summary>Handles a click, a press and release on the same object. After a drag, <see cref="PointerData.IsDragging"/> is true.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerData data);
}
