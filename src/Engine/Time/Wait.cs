namespace Engine;

/// <summary>An operation that a routine can wait for with "yield return".</summary>
public interface IOperation
{
    bool IsDone { get; }
}

/// <summary>What a routine can yield. Null waits for the next frame.</summary>
public abstract record Wait
{
    /// <summary>The end of this frame; two in a row take two frames.</summary>
    public static Wait FrameEnd { get; } = new ForFrameEnd();
    /// <summary>Scaled seconds; 0 or less waits for the next frame, also at time scale 0.</summary>
    public static Wait Seconds(float seconds) => new ForSeconds(seconds);
    /// <summary>Seconds on the wall clock.</summary>
    public static Wait RealSeconds(float seconds) => new ForRealSeconds(seconds);
    public static Wait Until(Func<bool> condition) => new ForCondition(condition);
    public static Wait While(Func<bool> condition) => new ForCondition(() => !condition());

    internal sealed record ForFrameEnd : Wait;
    internal sealed record ForSeconds(float Duration) : Wait;
    internal sealed record ForRealSeconds(float Duration) : Wait;
    internal sealed record ForCondition(Func<bool> Condition) : Wait;
}
