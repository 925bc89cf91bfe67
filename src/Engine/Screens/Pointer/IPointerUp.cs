namespace Engine;

/// <summary>Handles the release of a press, or its end when the player begins to drag another object.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerData data);
}
