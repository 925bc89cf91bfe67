namespace Engine;

/// <summary>The wheel was turned over it; the movement says how far.</summary>
public interface IWheel : IPointerHandler
{
    void OnWheel(PointerData data);
}
