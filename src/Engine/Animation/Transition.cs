namespace Engine;

/// <summary>A transition to another state. It opens once a share of the clip has played and all conditions hold.</summary>
internal sealed record Transition(MachineState To, Condition[] When, float After, float Fade)
{
    public bool IsOpen(double played, float[] parameters)
    {
        if (played < After) return false;
        foreach (var condition in When)
        {
            if (!condition.Holds(parameters)) return false;
        }
        return true;
    }
}
