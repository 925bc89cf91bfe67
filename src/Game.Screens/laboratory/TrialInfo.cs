namespace Game.Screens;

/// <summary>What a trial takes.</summary>
public sealed class TrialUse
{
    /// <summary>Minutes.</summary>
    public int useTime;
    /// <summary>Diamonds, to have it over at once.</summary>
    public int useCount;
    /// <summary>Energy, to begin.</summary>
    public int usejingli;
}

public sealed class TrialInfo
{
    public DataManagerExternal.TrialDifficult trialDiff;
    public TrialUse trialUse;
}
