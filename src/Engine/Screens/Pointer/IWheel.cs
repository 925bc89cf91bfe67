namespace Engine;

/// <summary>Handles a turn of the wheel over the object; <see cref="PointerData.Delta"/> tells how far.</summary>
public interface IWheel : IPointerHandler
{
    void OnWheel(PointerData data);
}
