using System.Runtime.InteropServices;

namespace Engine;

/// <summary>All that could be drawn right now. The window reads it and never changes it.</summary>
public static partial class DrawWorld
{
    private static readonly List<Renderer> LiveRenderers = [];

    public static ReadOnlySpan<Renderer> Renderers => CollectionsMarshal.AsSpan(LiveRenderers);

    /// <summary>Light, sky and fog of the place that is shown.</summary>
    public static Air Air { get; set; } = Air.Studio;
    public static bool Fog { get; set; } = true;
    /// <summary>The light maps that renderers name by their number.</summary>
    public static IReadOnlyList<Picture> LightMaps { get; set; } = [];

    internal static void Reset()
    {
        LiveRenderers.Clear();
        Camera.Reset();
        BlobShadow.Reset();
        ImageEffect.Reset();
        EffectBook.Reset();
        Place.Reset();
        Display.Reset();
        Air = Air.Studio;
        Fog = true;
        LightMaps = [];
        Share = 1;
    }

    internal static void Add(Renderer renderer)
    {
        renderer.ListSlot = LiveRenderers.Count;
        LiveRenderers.Add(renderer);
    }

    internal static void Remove(Renderer renderer)
    {
        // The last one fills the gap: the list's order means nothing.
        var last = LiveRenderers[^1];
        LiveRenderers[renderer.ListSlot] = last;
        last.ListSlot = renderer.ListSlot;
        LiveRenderers.RemoveAt(LiveRenderers.Count - 1);
    }
}
