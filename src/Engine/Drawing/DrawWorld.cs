namespace Engine;

/// <summary>All that could be drawn right now. The window reads it and never changes it.</summary>
public static partial class DrawWorld
{
    private static readonly List<Renderer> LiveRenderers = [];

    public static IReadOnlyList<Renderer> Renderers => LiveRenderers;

    internal static void Reset() => LiveRenderers.Clear();
    internal static void Add(Renderer renderer) => LiveRenderers.Add(renderer);
    internal static void Remove(Renderer renderer) => LiveRenderers.Remove(renderer);
}
