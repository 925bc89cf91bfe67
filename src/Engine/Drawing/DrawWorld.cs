using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Everything that can be drawn at the moment. The window reads it and never changes it.</summary>
public static partial class DrawWorld
{
    private static readonly List<Renderer> LiveRenderers = [];

    public static ReadOnlySpan<Renderer> Renderers => CollectionsMarshal.AsSpan(LiveRenderers);

    /// <summary>Light, sky and fog of the place that is shown.</summary>
    public static Atmosphere Atmosphere { get; set; } = Atmosphere.Studio;
    public static bool Fog { get; set; } = true;
    /// <summary>The light maps, to which renderers refer by index.</summary>
    public static IReadOnlyList<Picture> LightMaps { get; set; } = [];

    internal static void Reset()
    {
        LiveRenderers.Clear();
        Camera.Reset();
        BlobShadow.Reset();
        ImageEffect.Reset();
        EffectLibrary.Reset();
        Place.Reset();
        Display.Reset();
        Atmosphere = Atmosphere.Studio;
        Fog = true;
        LightMaps = [];
        StepProgress = 1;
    }

    internal static void Add(Renderer renderer)
    {
        renderer.ListIndex = LiveRenderers.Count;
        LiveRenderers.Add(renderer);
    }

    internal static void Remove(Renderer renderer)
    {
        // Fill the gap with the last renderer: the order of the list has no meaning.
        var lastRenderer = LiveRenderers[^1];
        LiveRenderers[renderer.ListIndex] = lastRenderer;
        lastRenderer.ListIndex = renderer.ListIndex;
        LiveRenderers.RemoveAt(LiveRenderers.Count - 1);
    }
}
