namespace Engine.Tests;

internal sealed class OverlayTool : Component
{
    public List<string> Pressed { get; } = [];
    public string Filter { get; private set; } = "";

    protected override void Update()
    {
        Overlay.Area(10, 10, 400, 300);
        Overlay.BeginRow();
        foreach (var name in (ReadOnlySpan<string>)["first", "second"])
        {
            if (Overlay.Button(name, 80, 40)) Pressed.Add(name);
        }
        Overlay.EndRow();
        Filter = Overlay.Field(Filter, 164, 40);
        Overlay.Label("many lines");
    }
}
