namespace Engine;

/// <summary>A transition to another state. It opens once a share of the clip has played and all conditions hold.</summary>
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
