namespace Engine;

/// <summary>
/// A transition to another state. It opens once the clip has reached <paramref name="MinProgress"/> (0 to 1) and all conditions hold.
/// </summary>
internal sealed record Transition(MachineState Target, Condition[] Conditions, float MinProgress, float Fade)
{
    public bool IsOpen(double progress, float[] parameters)
    {
        if (progress < MinProgress) return false;
        foreach (var condition in Conditions)
        {
            if (!condition.Holds(parameters)) return false;
        }
        return true;
    }
}
