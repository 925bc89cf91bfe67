namespace Engine;

/// <summary>Pressed and released on the same control. After a drag the data say so.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerData data);
}
