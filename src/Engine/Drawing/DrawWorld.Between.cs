namespace Engine;

/// <summary>The logic steps 30 times a second, the display shows more pictures: each lies somewhere between the last two steps.</summary>
public static partial class DrawWorld
{
    /// <summary>How far a thing of the world, or a part of a screen, may go in a step before it counts as a jump.</summary>
    private const float Reach = 1;
    private const float ScreenReach = 6;

    /// <summary>Where between the last two steps the picture lies; 1 is the last one itself.</summary>
    public static float Share { get; set; } = 1;
    /// <summary>Switched on by whoever draws more often than the world steps.</summary>
    public static bool Blends { get; set; }

    /// <summary>The last thing in each step.</summary>
    internal static void NotePlaces()
    {
        if (!Blends) return;
        foreach (var renderer in Renderers)
        {
            if (!renderer.Passage.Stands(renderer.Place)) renderer.Passage.Note(renderer.Place, Reach);
        }
        var (cameras, shadows) = (Camera.Live, BlobShadow.Live);
        for (var i = 0; i < cameras.Count; i++) cameras[i].Note();
        for (var i = 0; i < shadows.Count; i++) shadows[i].Passage.Note(shadows[i].Transform, Reach);
        UISystem.NotePlaces(ScreenReach);
    }
}
