namespace Engine;

/// <summary>The finger left, or began to drag something else.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerData data);
}
