namespace Engine.Tests;

/// <summary>Can be dragged, and logs the events.</summary>
internal sealed class DragWitness : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag
{
    public List<string> Heard { get; } = [];
    public Action<PointerData>? AtStart { get; set; }

    public void OnInitializePotentialDrag(PointerData data)
    {
        Heard.Add("may drag");
        AtStart?.Invoke(data);
    }

    public void OnBeginDrag(PointerData data) => Heard.Add("begin");
    public void OnDrag(PointerData data) => Heard.Add("drag");
    public void OnEndDrag(PointerData data) => Heard.Add("end");
}
