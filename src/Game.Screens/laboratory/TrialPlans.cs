namespace Game.Screens;

/// <summary>What each trial takes, and the lines that heroes send home from one.</summary>
public sealed class TrialPlans : Component
{
    public TrialInfo[] trialInfos = [];
    public DialogContent[] listString = [];
}
