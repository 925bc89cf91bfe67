namespace Engine;

/// <summary>
/// Interpolation between steps. The logic steps 30 times a second, the display shows more frames: each lies between the last two steps.
/// </summary>
public static partial class DrawWorld
{
    /// <summary>How far an object of the world, or a part of a screen, may move in one step before it counts as a jump.</summary>
    private const float Reach = 1;
    private const float ScreenReach = 6;

    /// <summary>Where the drawn frame lies between the last two steps; 1 is the last step itself.</summary>
    public static float Share { get; set; } = 1;
    /// <summary>Set by a window that draws more often than the world steps.</summary>
    public static bool Blends { get; set; }

    /// <summary>Called at the end of each step: remembers where everything is.</summary>
    internal static void NotePlaces()
    {
        if (!Blends) return;
        foreach (var renderer in Renderers)
        {
            if (!renderer.Interpolation.IsAtRest(renderer.Transform)) renderer.Interpolation.Note(renderer.Transform, Reach);
        }
        var (cameras, shadows) = (Camera.Live, BlobShadow.Live);
        for (var i = 0; i < cameras.Count; i++) cameras[i].Note();
        for (var i = 0; i < shadows.Count; i++) shadows[i].Interpolation.Note(shadows[i].Transform, Reach);
        UISystem.NotePlaces(ScreenReach);
    }
}
