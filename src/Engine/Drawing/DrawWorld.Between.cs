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

    /// <summary>The number of the last finished step. Drawn frames lie between the step before it and this one.</summary>
    internal static int LastStep { get; private set; }
    /// <summary>The number of the step to which current changes belong.</summary>
    internal static int NextStep => LastStep + 1;

    internal static void EndStep()
    {
        LastStep++;
        if (!Interpolates) return;
        var cameras = Camera.Live;
        for (var i = 0; i < cameras.Count; i++) cameras[i].RecordStep();
    }
}
