namespace Engine.Tests;

/// <summary>Can be dragged, and logs the events.</summary>
internal sealed class DragRecorder : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag
{
    public List<string> Events { get; } = [];
    public Action<PointerData>? OnPotentialDrag { get; set; }

    public void OnInitializePotentialDrag(PointerData data)
    {
        Events.Add("may drag");
        OnPotentialDrag?.Invoke(data);
    }

    public void OnBeginDrag(PointerData data) => Events.Add("begin");
    public void OnDrag(PointerData data) => Events.Add("drag");
    public void OnEndDrag(PointerData data) => Events.Add("end");
}
