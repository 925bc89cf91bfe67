namespace Game.Screens;

/// <summary>The costs of a trial.</summary>
public sealed class TrialUse
{
    /// <summary>Duration in minutes.</summary>
    public int useTime;
    /// <summary>Diamonds to finish it at once.</summary>
    public int useCount;
    /// <summary>Energy to start it.</summary>
    public int usejingli;
}

public sealed class TrialInfo
{
    public DataManagerExternal.TrialDifficult trialDiff;
    public TrialUse trialUse;
}
