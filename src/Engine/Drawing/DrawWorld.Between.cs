namespace Engine;

/// <summary>
/// Interpolation between steps. The logic steps 30 times a second, the display shows more frames: each lies between the last two steps.
/// </summary>
public static partial class DrawWorld
{
    /// <summary>Where the drawn frame lies between the last two steps; 1 is the last step itself.</summary>
    public static float StepProgress { get; set; } = 1;
    /// <summary>Set by a window that draws more often than the world steps.</summary>
    public static bool Interpolates { get; set; }

    /// <summary>The game's time in the drawn frame.</summary>
    public static float Now => Time.Now - Time.Step * (1 - StepProgress);

    /// <summary>The step that ended last, on the way to which the drawn frame lies. Any change from then on belongs to the next one.</summary>
    internal static int LastStep { get; private set; }
    internal static int NextStep => LastStep + 1;

    internal static void EndStep()
    {
        LastStep++;
        if (!Interpolates) return;
        var cameras = Camera.Live;
        for (var i = 0; i < cameras.Count; i++) cameras[i].RecordStep();
    }
}
