namespace Engine.Tests;

/// <summary>Logs pointer events.</summary>
internal sealed class PointerWitness : Component, IPointerDown, IPointerUp, IPointerClick
{
    public List<string> Heard { get; } = [];

    public void OnPointerDown(PointerData data) => Heard.Add("down");
    public void OnPointerUp(PointerData data) => Heard.Add("up");
    public void OnPointerClick(PointerData data) => Heard.Add(data.IsDragging ? "click after drag" : "click");
}
