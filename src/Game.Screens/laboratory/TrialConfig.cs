namespace Game.Screens;

/// <summary>The costs of each trial, and the messages that heroes send from one.</summary>
public sealed class TrialConfig : Component
{
    public TrialInfo[] trialInfos = [];
    public DialogContent[] listString = [];
}
