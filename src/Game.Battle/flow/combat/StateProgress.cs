namespace Game.Battle;

internal static class StateProgress
{
    /// <summary>Returns true once: in the first frame in which the animation has reached this progress. The flag remembers it.</summary>
    public static bool HasJustReached(this in StateInfo state, float progress, ref bool isReached)
    {
        if (isReached) return false;
        isReached = state.NormalisedTime >= progress;
        return isReached;
    }
}
