namespace Engine;

/// <summary>The finger came down.</summary>
public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerData data);
}
