namespace Engine;

/// <summary>A layer of a screen. Its order stands on the same scale as the renderers'.</summary>
public sealed class Canvas : Component
{
    public int order;
    /// <summary>Whether its own order counts; else it draws with the canvas above it.</summary>
    public bool overrideSorting;

    /// <summary>All shown canvases. The window merges them with the renderers by effective order.</summary>
    public static IReadOnlyList<Canvas> Live => All;
    private static readonly List<Canvas> All = [];

    protected internal override void Join() => All.Add(this);
    protected internal override void Leave() => All.Remove(this);
}
