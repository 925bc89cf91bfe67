namespace Engine.Tests;

/// <summary>Logs pointer events.</summary>
internal sealed class PointerRecorder : Component, IPointerDown, IPointerUp, IPointerClick
{
    public List<string> Events { get; } = [];

    public void OnPointerDown(PointerData data) => Events.Add("down");
    public void OnPointerUp(PointerData data) => Events.Add("up");
    public void OnPointerClick(PointerData data) => Events.Add(data.IsDragging ? "click after drag" : "click");
}
