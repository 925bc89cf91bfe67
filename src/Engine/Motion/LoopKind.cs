namespace Engine;

/// <summary>What follows when a tween has run through once. Level files and templates store the numbers.</summary>
public enum LoopKind
{
    /// <summary>Again from the start value.</summary>
    Restart,
    BackAndForth,
    /// <summary>On from where the last round ended.</summary>
    Incremental,
}
