namespace Engine;

/// <summary>How a tween repeats. Level files and templates store the numbers, so the order must not change.</summary>
public enum LoopKind
{
    /// <summary>Starts again from the start value.</summary>
    Restart,
    BackAndForth,
    /// <summary>Continues from where the last round ended.</summary>
    Incremental,
}
